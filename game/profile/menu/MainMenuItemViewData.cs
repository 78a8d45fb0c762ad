namespace Wendlow;

/// An entry of the main menu. Its `Action` is a screen, or a `MainMenuActionScriptableObject`.
public sealed record MainMenuItemViewData(Picture Icon, string I2Term, object? Action)
{
    public UpgradeItemConfig? UnlockRequirement { get; init; }

    /// For an entry that is not for everybody, or may lead nowhere.
    public Func<bool> IsOffered { get; init; } = () => true;
}
