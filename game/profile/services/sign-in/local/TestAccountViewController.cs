using System.Security.Cryptography;

namespace Wendlow;

/// The sign-in of all local providers. A test account is a random key: each machine has one for each provider, and may be given another's.
public sealed class TestAccountViewController : ManagedViewController<TestAccountView>
{
    const int KeyLength = 32;

    SocialConnectProviderType _provider;
    string? _chosen;

    public TestAccountViewController() => ViewLoader = ViewLoader.Template(() => new TestAccountView());

    /// Where this machine keeps its account's key.
    public static string KeyOf(SocialConnectProviderType provider) => $"TestAccount_{provider}";

    /// `answer` gets the account's key, or none if she has not signed in.
    public async Task Ask(SocialConnectProviderType provider, Action<string?> answer, CancellationToken token)
    {
        _provider = provider;
        _chosen = null;
        await new FlowStack(token).Push(this).Quiet();
        if (!token.IsCancellationRequested)
            answer(_chosen);
    }

    public override void InitView(TestAccountView view) => view.Init(_provider);

    public override Task InternalPush(FlowStack stack, TestAccountView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
        actions.Add(new FlowAction(view.OwnButton.OnClickAsync, () => Choose(OwnKey())));
        actions.Add(new FlowAction(view.UseKeyButton.OnClickAsync, () => UseKey(view.KeyField.Text.Trim().ToLowerInvariant())));
        actions.Add(new FlowAction(view.CopyButton.OnClickAsync, () =>
        {
            Clipboard.Text = OwnKey();
            view.CopyButton.Explain(Terms.Get("SignIn/Copied"), scale: 1);
        }));
    });

    static bool IsKey(string? text) => text is { Length: KeyLength } && text.All(char.IsAsciiHexDigitLower);

    string OwnKey()
    {
        var name = KeyOf(_provider);
        if (Preferences.Device.Text(name) is { } kept && IsKey(kept))
            return kept;
        var key = RandomNumberGenerator.GetHexString(KeyLength, lowercase: true);
        Preferences.Device.Set(name, key);
        Preferences.Device.Save();
        return key;
    }

    void UseKey(string key)
    {
        if (IsKey(key))
            Choose(key);
        else
            View.KeyField.Explain(Terms.Get("SignIn/NoKey"), scale: 1);
    }

    void Choose(string key)
    {
        _chosen = key;
        Close();
    }
}
