namespace Engine;

/// Which seconds a wait counts: those of the game, which can be sped up, or real ones.
public enum Clock
{
    Game,
    Real,
}
