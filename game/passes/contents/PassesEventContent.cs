namespace Wendlow;

/// Stands for all passes at once: while it runs, the button of their list is on the board.
public sealed class PassesEventContent : BaseGameEvent;
