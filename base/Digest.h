#pragma once

#include <string>
#include <string_view>

// The MD5 digest of some bytes, in 32 lower-case hexadecimal digits: content servers mark their
// files with it.
std::string md5(std::string_view bytes);

std::string base64(std::string_view bytes);

// The whole header line of Basic authorization. It holds the credential: never log it.
std::string basicAuthorizationHeaderFor(std::string_view credential);
