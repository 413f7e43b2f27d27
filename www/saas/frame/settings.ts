/** The deployment's settings, fixed when the package is built; the README tells what each means. */
export const appConfig = {
  apiServer: import.meta.env.PUBLIC_STORE_API_SERVER,
  zelvoApiServer: import.meta.env.PUBLIC_PLATFORM_API_SERVER,
  /** Several, with a blank between them. */
  pictureServers: import.meta.env.PUBLIC_PICTURE_SERVERS,
  ch5Server: import.meta.env.PUBLIC_CH5_SERVER,
  /** Laid over the data of every host call that opens a mini-program. */
  miniProgram: { userName: import.meta.env.PUBLIC_MINI_PROGRAM_ACCOUNT, miniProgramType: 0 },
  downloadUrl: import.meta.env.PUBLIC_DOWNLOAD_URL,
  scholiaUrl: import.meta.env.PUBLIC_SCHOLIA_URL,
  afterSaleUrl: import.meta.env.PUBLIC_AFTER_SALE_URL,
  /** Where shops open the back office on a computer. */
  backOfficeUrl: import.meta.env.PUBLIC_BACK_OFFICE_URL,
  loginClientSecret: import.meta.env.PUBLIC_LOGIN_CLIENT_SECRET,
  loginValidateCode: import.meta.env.PUBLIC_LOGIN_VALIDATE_CODE,
  logoUrl: import.meta.env.PUBLIC_LOGO_URL,
  distributorName: import.meta.env.PUBLIC_DISTRIBUTOR_NAME,
} as const
