#pragma once

#include <functional>
#include <string>
#include <vector>

struct IAPProduct;
class AppInfo;
class IAPListener;

// The app's store. Its answers go to the one listener, on the game's thread.
void iaps_init(const char* unused);
void iaps_setListener(IAPListener* listener);
void iaps_removeListener();
// Asks for prices: `onProductRequestSuccess` or `onProductRequestFailure`.
void iaps_refresh();
void iaps_purchase(const std::string& productId);
void iaps_restore();
std::vector<IAPProduct> iaps_getProducts();
// False, and nothing copied, when the edition doesn't sell it.
bool getIAPProduct(const std::string& productId, IAPProduct& out);

// Opens an edition's page in the store.
void iaps_showInAppStore(const AppInfo& edition, const std::function<void()>& completion);
