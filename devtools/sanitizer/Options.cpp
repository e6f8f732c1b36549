// Goes into every program that is built with sanitizers, however it is started.

// Where a thread's storage begins 16 bytes into a page, as it does in the threads that draw, the
// leak checker misreads it and crashes. Without this it looks for leaks just the same.
extern "C" const char* __asan_default_options()
{
    return "intercept_tls_get_addr=0";
}
