namespace Tallymar;

/// Lets balances grow back while the game runs.
public sealed class RefreshEconomy(Economy economy) : Node
{
    /// Seconds between two looks.
    const float UpdateInterval = 0.2f;

    protected override void Appeared() => Every(UpdateInterval, economy.Refresh);
}
