namespace Tests;

/// A test that opens a real window. On a machine that cannot, it is skipped and says why.
sealed class ScreenFactAttribute : FactAttribute
{
    static readonly string? Missing = Display.Missing();

    public ScreenFactAttribute() => Skip = Missing;
}
