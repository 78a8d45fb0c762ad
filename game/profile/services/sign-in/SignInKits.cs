namespace Wendlow;

/// The outside services that the providers of this run talk to. `TokenService` is the address at which codes are exchanged for tokens.
public sealed record SignInKits(string TokenService, IFacebookKit Facebook, IAppleKit Apple, Func<IDiscordClient> MakeDiscordClient,
    DiscordConfig? DiscordConfig)
{
    static readonly PerRun<SignInKits?> Own = new(() => null);

    public static SignInKits Current
    {
        get => Own.Value ?? throw new InvalidOperationException("No sign-in services have been set up.");
        set => Own.Value = value;
    }

    public ContentBackend MakeTokenClient() => new(TokenService, timeout: 15, encryptionEnabled: true);
}
