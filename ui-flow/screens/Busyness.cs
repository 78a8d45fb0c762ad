namespace Vistrel;

public static class Busyness
{
    /// Until `work` has ended these parts of a screen hear no click, and their buttons show it.
    public static async Task Rest(this IReadOnlyList<Node2D> parts, Func<Task> work)
    {
        SetInteractive(false);
        try
        {
            await work();
        }
        finally
        {
            SetInteractive(true);
        }

        void SetInteractive(bool value)
        {
            foreach (var part in parts)
                part.Interactive = value;
        }
    }
}
