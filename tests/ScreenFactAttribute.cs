namespace Tests;

/// A test that opens a real window. On a machine that cannot, it is skipped and says why.
sealed class ScreenFactAttribute : FactAttribute
{
    /// The collection of all classes that have such tests: a process can open one window at a time.
    public const string OneWindow = "Window";

    static readonly string? Missing = Display.Missing();

    public ScreenFactAttribute() => Skip = Missing;
}
