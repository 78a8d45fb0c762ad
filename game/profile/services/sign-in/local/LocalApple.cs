using System.Security.Cryptography;
using System.Text;

namespace Wendlow;

/// Plays Sign in with Apple with a test account. Like the real one it needs Apple's phone, unless a test says that it has one.
public sealed class LocalApple(TestAccountViewController accounts) : IAppleKit, IAppleManager
{
    readonly Queue<Action> _answers = [];

    public bool IsCurrentPlatformSupported { get; init; } = OperatingSystem.IsIOS();

    public IAppleManager CreateManager() => this;

    public void Update()
    {
        while (_answers.TryDequeue(out var answer))
            answer();
    }

    public void LoginWithAppleId(AppleLoginOptions options, Action<AppleCredential> onSuccess, Action<string> onError, CancellationToken token) =>
        accounts.Ask(SocialConnectProviderType.Apple,
            key => _answers.Enqueue(key == null ? () => onError("Cancelled") : () => onSuccess(new AppleIdCredential(key, Code(), Code()))), token).Forget();

    static byte[] Code() => Encoding.UTF8.GetBytes(RandomNumberGenerator.GetHexString(32));
}
