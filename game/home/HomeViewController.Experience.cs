namespace Wendlow;

/// What the player's points lead to.
partial class HomeViewController
{
    public PlayerHUDController PlayerHUD { get; set; } = null!;
    public ExperienceLevelUpViewController LevelUpScreen { get; set; } = null!;

    /// Everything that she has earned flies to her; the levels that she reaches with it are celebrated, and what they bring is unpacked.
    public async Task AnimateXpAndLevelUp(CancellationToken token, Node2D? from = null)
    {
        var flight = PlayerHUD.CollectExperience(from ?? View, token);
        flight.Forget();
        if (!await LevelUpScreen.TryLevelUp(flight, Stack, Wallet.Economy, token))
            return;
        await Board.UpdateBoard();
        await TryOpenAvailableLoot(token);
    }
}
