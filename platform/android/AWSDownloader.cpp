/*
 * Connects the game to Amazon S3 through the Java SDK. aws_Init makes the client and the transfer
 * utility that the requests use, so it comes first. A request carries a number to Java, and the
 * native callbacks at the end bring it back; they post their work to the stage instead of doing it
 * on the thread that Java calls from. For transfers, callbackDelegate decides who still hears: a
 * cancel or a final answer takes the number out, and whatever comes later for it is dropped.
 */
#include "platform/android/AWSDownloader.h"

#include "edition/AppInfo.h"
#include "platform/android/Questions.h"

#include <unordered_map>

namespace {

constexpr const char* clientClass = "com/amazonaws/services/s3/AmazonS3Client";
constexpr const char* transfersClass
    = "com/amazonaws/mobileconnectors/s3/transferutility/TransferUtility";
constexpr const char* configurationClass = "com/amazonaws/ClientConfiguration";

// The pointers aren't owned. An entry stays until the transfer's last answer or cancelRequest, so
// a delegate must live that long.
std::unordered_map<int, AWSDelegate*> callbackDelegate;

// Transfers and questions for sizes are counted together.
int getAwsCallbackId()
{
    static CallbackIds ids;
    return ids.next();
}

// Never destroyed: at the end of the process the completions' nodes have lost their stage.
using Sizes = Questions<std::int64_t>;
Sizes& callbackRemoteFileSize = *new Sizes(getAwsCallbackId, -1);

// Kept for the whole process.
jobject s3Client = nullptr;
jobject transferUtility = nullptr;

// A JNI local reference can't be kept beyond its native call or used on another thread; a global
// one can. Null stays null.
jobject keep(const jni::Local& object)
{
    return object ? jni::environment()->NewGlobalRef(object.get()) : nullptr;
}

// The number is looked up when the task runs, not when it is posted: if a transfer is cancelled in
// between, its success finds no entry and nobody is told.
template<class Tell>
std::function<void()> toDelegate(int id, bool isLast, Tell tell)
{
    return [id, isLast, tell] {
        const auto found = callbackDelegate.find(id);
        if (found == callbackDelegate.end())
            return;
        AWSDelegate* const delegate = found->second;
        // Before the call, because the delegate may start its next download from inside it and so
        // change the map.
        if (isLast)
            callbackDelegate.erase(found);
        tell(*delegate);
    };
}

}

void aws_Init()
{
    const AppInfo& edition = AppInfo::getInstance();
    const jni::Local credentials = jni::construct(
        "com/amazonaws/auth/BasicAWSCredentials", "(Ljava/lang/String;Ljava/lang/String;)V",
        {edition.cloudAccessKeyId, edition.getServerSecretKey()});
    const jni::Local configuration = jni::construct(configurationClass, "()V");
    // Both timeouts are in milliseconds: 30 seconds to connect, four minutes of silence on an open
    // connection.
    jni::call(configuration.get(), configurationClass, "setConnectionTimeout", "(I)V", {30'000});
    jni::call(configuration.get(), configurationClass, "setSocketTimeout", "(I)V", {240'000});
    s3Client = keep(jni::construct(
        clientClass, "(Lcom/amazonaws/auth/AWSCredentials;Lcom/amazonaws/ClientConfiguration;)V",
        {credentials, configuration}));

    const jni::Local name = jni::readStaticField("com/amazonaws/regions/Regions", "US_EAST_1",
                                                 "Lcom/amazonaws/regions/Regions;");
    const jni::Local region
        = jni::callStatic("com/amazonaws/regions/Region", "getRegion",
                          "(Lcom/amazonaws/regions/Regions;)Lcom/amazonaws/regions/Region;", {name})
              .take();
    jni::call(s3Client, clientClass, "setRegion", "(Lcom/amazonaws/regions/Region;)V", {region});
    transferUtility = keep(jni::construct(
        transfersClass, "(Lcom/amazonaws/services/s3/AmazonS3;Landroid/content/Context;)V",
        {s3Client, jni::activity()}));
}

AWSDownloader::AWSDownloader(AWSDelegate* delegate): delegate(delegate) {}

AWSDownloader::~AWSDownloader() { cancelRequest(); }

void AWSDownloader::downloadFile(const std::string& bucket, const std::string& key,
                                 const std::string& localPath)
{
    // Has to come before the new number is taken, since it erases the entry under callbackId and
    // cancels transferId, which still belong to the old transfer.
    cancelRequest();
    callbackId = getAwsCallbackId();
    if (delegate)
        callbackDelegate.insert_or_assign(callbackId, delegate);
    const jni::Answer started
        = jni::callActivity("aws_DownloadFile",
                            "(ILcom/amazonaws/mobileconnectors/s3/transferutility/TransferUtility;"
                            "Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;)I",
                            {callbackId, transferUtility, bucket, key, localPath});
    transferId = started.wasMade() ? started.asInt() : none;
    // A start that is refused goes through the same lookup as an error from Java, as the last
    // answer, so the entry goes too.
    answerIfRefused(started, toDelegate(callbackId, true, [](AWSDelegate& delegate) {
                        delegate.errorCallback("There is no connection");
                    }));
}

void AWSDownloader::cancelRequest()
{
    // First the entry, so that answers already posted are dropped as well. Erasing a number that
    // isn't there, such as the initial -1, does nothing.
    callbackDelegate.erase(callbackId);
    if (transferId < 0)
        return;
    jni::call(transferUtility, transfersClass, "cancel", "(I)Z", {transferId});
    transferId = none;
}

void AWSDownloader::remoteFileSize(const std::string& bucket, const std::string& key,
                                   const std::function<void(std::int64_t size)>& completion)
{
    // The completion isn't tied to this downloader: neither cancelRequest nor the destructor
    // withdraws it. Java returns nothing here; the size comes later through
    // awsCallbackRemoteFileSize with the same number.
    callbackRemoteFileSize.ask(completion, [&](int id) {
        return jni::callStatic(
            jni::activityClass, "aws_remoteFileSize",
            "(ILcom/amazonaws/services/s3/AmazonS3Client;"
            "Lnet/pellwyn/zumora/ZumoraActivity;Ljava/lang/String;Ljava/lang/String;)V",
            {id, s3Client, jni::activity(), bucket, key});
    });
}

extern "C" {

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_ZumoraActivity_awsCallbackDownloadProgress(
    JNIEnv*, jobject, jint id, jlong transferred, jlong total)
{
    // Not the last answer, so the entry stays for further progress and the end.
    stage::post(toDelegate(id, false, [transferred, total](AWSDelegate& delegate) {
        delegate.progressCallback(transferred, total);
    }));
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_ZumoraActivity_awsCallbackDownloadSuccess(JNIEnv*,
                                                                                         jobject,
                                                                                         jint id)
{
    stage::post(toDelegate(id, true, [](AWSDelegate& delegate) { delegate.successCallback({}); }));
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_ZumoraActivity_awsCallbackDownloadError(
    JNIEnv*, jobject, jint id, jstring message)
{
    // The text is copied now, because the jstring is valid only during this call, and the task
    // runs later.
    stage::post(toDelegate(id, true, [text = jni::textOf(message)](AWSDelegate& delegate) {
        delegate.errorCallback(text);
    }));
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_ZumoraActivity_awsCallbackRemoteFileSize(JNIEnv*,
                                                                                        jobject,
                                                                                        jint id,
                                                                                        jlong size)
{
    stage::post([id, size] { callbackRemoteFileSize.answer(id, size); });
}
}
