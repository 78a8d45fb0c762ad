namespace Wendlow;

/// Asks with a sheet of our own. The answer stays on this machine, where those who report look it up.
public sealed class LocalConsent : IConsentProvider
{
    readonly ConsentViewController _sheet = new();

    public string Name => nameof(LocalConsent);

    public Task<bool> Initialize() => Task.FromResult(!PrivacyChoice.IsMade);

    public Task ShowFirstLayer() => Show(detailed: false);

    public Task ShowSecondLayer() => Show(detailed: true);

    public Task<bool> ClearUserConsent()
    {
        PrivacyChoice.Forget();
        return Initialize();
    }

    async Task Show(bool detailed)
    {
        var run = Game.RunToken;
        _sheet.Init(detailed);
        await new FlowStack(run).Push(_sheet);
        run.ThrowIfCancellationRequested();
    }
}
