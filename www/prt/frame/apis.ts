/** The backend's paths by the names that callers use: `http.post(apis.searchProduct, body)`. */
export const apis = {
  // Sign-in and the signed-in user
  loginBySms: '/prt-auth-center/forall/login/loginBySms',
  loginByDmPwd: '/prt-auth-center/forall/login/loginByDmPwd',
  getPrtShops: '/prt-user/forall/loginShop/getPrtShops',
  choiceShop: '/prt-user/forall/loginShop/choiceShop',
  getUserAddressList: '/prt-user/userAddress/getUserAddressList',
  loginUserInfo: '/prt-user/account/loginUserInfo',
  getLoginUserInfo: '/prt-auth/prt/all/getLoginUserInfo',

  // Goods, traders and the cars that goods fit
  searchProduct: '/prt-shop-app/product/productServiceApi/searchProduct',
  searchProductByTrader: '/prt-shop-app/product/productServiceApi/searchProductByTrader',
  searchProductByAdaptation: '/prt-shop-app/product/productServiceApi/searchProductByAdaptation',
  getProductBrand: '/prt-shop-app/brand/brandServiceApi/getProductBrand',
  getProductBrandByTrader: '/prt-shop-app/brand/brandServiceApi/getProductBrandByTrader',
  getProductBrandByAdaptation: '/prt-shop-app/brand/brandServiceApi/getProductBrandByAdaptation',
  getProductCategory: '/prt-shop-app/category/categoryServiceApi/getProductCategory',
  getProductCategoryByTrader:
    '/prt-shop-app/category/categoryServiceApi/getProductCategoryByTrader',
  getProductCategoryByAdaptation:
    '/prt-shop-app/category/categoryServiceApi/getProductCategoryByAdaptation',
  getProductCategoryAttrs: '/prt-shop-app/product/categoryAttrsServiceApi/getProductCategoryAttrs',
  getProductCategoryAttrsByTrader:
    '/prt-shop-app/product/categoryAttrsServiceApi/getProductCategoryAttrsByTrader',
  getProductCategoryAttrsByAdaptation:
    '/prt-shop-app/product/categoryAttrsServiceApi/getProductCategoryAttrsByAdaptation',
  getAdaptationCategory: '/prt-shop-app/category/categoryServiceApi/getAdaptationCategory',
  getSuggestBySearchWord: '/prt-shop-app/product/commonServiceApi/getSuggestBySearchWord',
  getProductInfo: '/prt-shop-app/product/productServiceApi/getProductInfo',
  getBusinessCouponsByProductId:
    '/prt-shop-app/coupon/couponServiceApi/getBusinessCouponsByProductId',
  getVehicleBrandByPId: '/prt-shop-app/vehicle/vehicleServiceApi/getVehicleBrandByPId',
  getVehicleCarByPId: '/prt-shop-app/vehicle/vehicleServiceApi/getVehicleCarByPId',
  getVehiclePaiLiangByPId: '/prt-shop-app/vehicle/vehicleServiceApi/getVehiclePaiLiangByPId',
  getVehicleTidByPId: '/prt-shop-app/vehicle/vehicleServiceApi/getVehicleTidByPId',
  getTraderInfoById: '/prt-shop-app/trader/traderServiceApi/getTraderInfoById',

  getShopcartCount: '/prt-trade-shop/cart/count',
}
