namespace Wendlow;

/// Sign in with Apple, as far as the game needs it.
public interface IAppleKit
{
    bool IsCurrentPlatformSupported { get; }

    IAppleManager CreateManager();
}

public interface IAppleManager
{
    /// Delivers the answers that have come.
    void Update();

    /// One of the two is called, during an update.
    void LoginWithAppleId(AppleLoginOptions options, Action<AppleCredential> onSuccess, Action<string> onError, CancellationToken token);
}

[Flags]
public enum AppleLoginOptions
{
    None = 0,
    IncludeFullName = 1,
    IncludeEmail = 2,
}

public record AppleCredential(string User);

public sealed record AppleIdCredential(string User, byte[]? AuthorizationCode, byte[]? IdentityToken) : AppleCredential(User);
