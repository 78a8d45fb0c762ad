namespace Tallymar;

/// Lets balances grow back while the game runs.
public sealed class RefreshEconomy : Node
{
    Economy? _economy;

    /// Seconds between two refreshes.
    public float UpdateInterval { get; set; } = 0.2f;

    public void Init(Economy economy) => _economy = economy;

    protected override void Appeared() => Every(UpdateInterval, () => _economy?.Refresh());
}
