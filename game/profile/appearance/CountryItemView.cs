namespace Wendlow;

/// A flag to choose, with a border of paper.
public sealed class CountryItemView : Node2D
{
    const float Across = 200, Border = 14;

    readonly ChoiceRing _ring = new();

    public CountryItemView()
    {
        Size = new(Across);
        Children = [_ring, new Paper(), FlagIconParent];
    }

    public Node2D FlagIconParent { get; } =
        new() { Anchor = Anchor.Center, Size = new(FlagIconUtils.UsualSize), Scale = new((Across - 2 * Border) / FlagIconUtils.UsualSize) };

    public BoolStateChanger SelectedStateChanger => _ring.StateChanger;

    public void Init(CountryData data) => FlagIconUtils.CreateOrUpdateFlagIcon(FlagIconParent, data.Code?.ToLowerInvariant());

    public void SetSelected(bool selected) => SelectedStateChanger.SetStateAnimated(selected, this);

    sealed class Paper : Node2D
    {
        protected override void Draw(SKCanvas canvas) => canvas.Disc(Area.MidX, Area.MidY, Area.Width / 2, Hues.Sand);
    }
}
