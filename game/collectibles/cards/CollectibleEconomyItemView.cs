namespace Wendlow;

/// A card of a city: its picture, its name, and as many stars as it is rare. Of what the player is missing there is only an outline.
public sealed class CollectibleEconomyItemView : EconomyItemView
{
    /// The card is drawn for this width, and all that is on it grows with it.
    const float UsualWidth = 235;

    /// How high it is for its width.
    public const float Shape = 340 / UsualWidth;

    const float Margin = 9, NameHeight = 112;

    static readonly SKColor[] RarityColors = [Hues.Common, Hues.Rare, Hues.Epic, Hues.Mythic, Hues.Legendary];

    readonly Image _picture = new() { Solid = false, Anchor = Anchor.Top };
    readonly Label _name = new() { Anchor = Anchor.FillBottom, Align = Align.Center, AlignDown = Align.Center, Wrap = true };
    readonly Badge _new = new() { Anchor = Anchor.At(0.84f, 1), Pivot = new(0.5f, 0.4f) };

    public CollectibleEconomyItemView()
    {
        AmountFormat = "×{0}";
        AmountText = new();
        var copies = new Chip(AmountText) { Tone = Hues.Night, Height = 46, Anchor = Anchor.TopLeft, Offset = new(14, -14) };
        OverOneStateChanger = new(new SetEnabledStateSwitcher(copies, false, true));
        Button = new VistrelButton { StateSwitcher = new(new SetScaleStateSwitcher(this, Vector2.One, Vector2.One, new(0.95f), Vector2.One, Vector2.One) { Duration = 0.1f }) };
        Children = [_picture, _name, copies, _new, Button];
    }

    public BackendCollectibleItemConfig? Card { get; private set; }

    float Unit => Area.Width / UsualWidth;
    SKColor Tone => RarityColors[(int)Card!.Rarity];
    bool IsOwned => Amount > 0;

    /// Comes after `Init`, which says how many there are.
    public void Setup(BackendCollectibleItemConfig card)
    {
        Card = card;
        _picture.Picture = card.Icon;
        _picture.DieCut = IsOwned;
        _picture.Tint = IsOwned ? SKColors.White : Hues.Night.Fade(0.55f);
        _name.Text = card.Name;
        Restyle();
        Redraw();
    }

    public void SetNotification(bool show) => _new.Text = show ? Terms.Get("NEW") : "";

    protected override Vector2 MeasureContent(float maxWidth) => new(maxWidth, maxWidth * Shape);

    protected override void Resized()
    {
        (_picture.Size, _picture.Offset) = (new(150 * Unit), new(0, -40 * Unit));
        (_name.Height, _name.Offset, _name.Margins) = (70 * Unit, new(0, 50 * Unit), new(16 * Unit, 0));
        Restyle();
    }

    protected override void Draw(SKCanvas canvas)
    {
        if (Card == null)
            return;
        if (IsOwned)
        {
            var sheet = Surface.Sheet(Hues.Paper, Radii.Cell * Unit, 8 * Unit);
            sheet.Draw(canvas, Area);
            var face = SKRect.Inflate(sheet.Face(Area), -Margin * Unit, -Margin * Unit);
            var radius = (Radii.Cell - Margin) * Unit;
            canvas.Box(face, radius, Tone);
            canvas.Box(face with { Bottom = face.Bottom - NameHeight * Unit }, radius, Tone.Pale(0.62f));
        }
        else
            Surface.Patch(Hues.Night.Fade(0.3f), Radii.Cell * Unit).Draw(canvas, Area with { Bottom = Area.Bottom - 8 * Unit });
        for (var i = 0; i <= (int)Card.Rarity; i++)
            canvas.Star(Area.MidX + (i - (int)Card.Rarity / 2f) * 28 * Unit, Area.Bottom - 34 * Unit, 11 * Unit, SKColors.White.Fade(IsOwned ? 1 : 0.35f));
    }

    void Restyle()
    {
        if (Card != null)
            _name.Style = Fonts.Small.At(30 * Math.Max(1, Unit)).In(SKColors.White, IsOwned ? Tone.Deep(0.62f) : null);
    }
}
