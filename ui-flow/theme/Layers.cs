namespace Vistrel;

/// What lies over the screens, wherever it was made. Pages and popups need no layer: they lie one over the other as they were pushed.
public static class Layers
{
    public const int Balances = 5, Splash = 10, Toasts = 30, Prizes = 40, Confetti = 42, Film = 45, Tutorial = 50;

    /// Nothing may keep the player from answering these.
    public const int Errors = 55;

    public const int Developer = 60;
}
