namespace Wendlow;

/// Things of one kind that are presented together, gather in a pile, and fly off.
public sealed class IntroGroup : Node2D
{
    const int Columns = 3;
    const float Cell = 300;

    public IntroGroup(AnimatedTMPTextArc title, IntroCharacter character, float pileX)
    {
        Title = title;
        Character = character;
        Target = new() { Anchor = Anchor.Center, Offset = new(pileX, -560), Size = Vector2.Zero };
        Children = [Character, Title, Target, Container];
    }

    public AnimatedTMPTextArc Title { get; }
    public IntroCharacter Character { get; }
    public Node2D Container { get; } = new();
    public Node2D Target { get; }

    public float AppearScale { get; init; } = 2;
    public float SettleScale { get; init; } = 1;

    public IReadOnlyList<Node2D> Items => [.. Container.Children.OfType<Node2D>().Where(item => item.Active)];

    /// Puts the things in centred rows, too small to be seen. No layout holds them there, so that they can fly off.
    public void LayOut()
    {
        var rows = Items.Chunk(Items.Count == 4 ? 2 : Columns).ToList();
        foreach (var (y, row) in rows.Index())
            foreach (var (x, item) in row.Index())
            {
                item.Anchor = Anchor.Center;
                item.Offset = new((x - (row.Length - 1) / 2f) * Cell, ((rows.Count - 1) / 2f - y) * Cell);
                item.Scale = Vector2.Zero;
                item.Angle = 0;
            }
    }
}
