namespace Wendlow;

/// Lets an action stand in the main menu where a screen would.
public sealed record MainMenuActionScriptableObject(IMainMenuAction Action);
