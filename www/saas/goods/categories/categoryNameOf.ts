interface Filed {
  preBusinessCategoryName?: string
  businessCategoryName?: string
}

/** Both levels of the business that goods or a service are filed under, or the one that is known. */
export const categoryNameOf = ({ preBusinessCategoryName, businessCategoryName }: Filed) =>
  [preBusinessCategoryName, businessCategoryName].filter(Boolean).join('/')
