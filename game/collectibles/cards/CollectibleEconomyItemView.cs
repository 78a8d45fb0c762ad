namespace Wendlow;

/// A card of a city: its picture, its name, and as many stars as it is rare. Of what the player is missing there is only an outline.
public sealed class CollectibleEconomyItemView : RefreshingEconomyItemView
{
    /// The card is drawn for this width, and all that is on it grows with it.
    const float UsualWidth = 235;

    /// How high it is for its width.
    public const float Shape = 340 / UsualWidth;

    const float Margin = 9, NameHeight = 112;

    readonly Image _picture = new() { Solid = false, Anchor = Anchor.Top };
    readonly Label _name = new() { Anchor = Anchor.FillBottom, Align = Align.Center, AlignDown = Align.Center, Wrap = true };
    readonly NotificationItem _new = new() { Anchor = Anchor.At(0.84f, 1), Pivot = new(0.5f, 0.4f) };

    public CollectibleEconomyItemView()
    {
        AmountFormat = "×{0}";
        AmountText = new();
        var copies = new Chip(AmountText) { Tone = Hues.Night, Height = 46, Anchor = Anchor.TopLeft, Offset = new(14, -14) };
        OverOneStateChanger = new(new SetEnabledStateSwitcher(copies, false, true));
        Button = ScaleOnInput.ButtonFor(this);
        Children = [Button, _picture, _name, copies, _new];
    }

    public BackendCollectibleItemConfig? Card { get; private set; }

    /// A card that is shown without its place in the album is there once.
    public override int Amount => Economy == null ? Item?.Amount ?? 0 : base.Amount;

    float Unit => Area.Width / UsualWidth;
    /// How many others have it.
    public string OwnersText => Terms.Format("CardOwners", $"{Card!.PercentOwned * 100:F2}%");

    SKColor Tone => Card!.Rarity.Tone();
    bool IsOwned => Amount > 0;

    /// Comes after `Init`, which says how many there are.
    public void Setup(BackendCollectibleItemConfig card)
    {
        Card = card;
        ShowPicture(card).Forget();
        _name.Text = card.Name;
        Restyle();
    }

    public void SetNotification(bool show) => _new.SetNotification(Terms.Get("NEW"), show);

    protected override Vector2 MeasureContent(float maxWidth) => new(maxWidth, maxWidth * Shape);

    protected override void Resized()
    {
        _picture.Size = new(150 * Unit);
        _picture.Offset = new(0, -40 * Unit);
        _name.Height = 70 * Unit;
        _name.Offset = new(0, 50 * Unit);
        _name.Margins = new(16 * Unit, 0);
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
            var window = face with { Bottom = face.Bottom - NameHeight * Unit };
            canvas.Box(window, radius, Tone.Pale(0.62f));
            if (Card.Rarity == Rarity.Legendary)
                DrawRays(canvas, window);
        }
        else
            Surface.Patch(Hues.Night.Fade(0.3f), Radii.Cell * Unit).Draw(canvas, Area with { Bottom = Area.Bottom - 8 * Unit });
        for (var i = 0; i <= (int)Card.Rarity; i++)
            canvas.Star(Area.MidX + (i - (int)Card.Rarity / 2f) * 28 * Unit, Area.Bottom - 34 * Unit, 11 * Unit, SKColors.White.Fade(IsOwned ? 1 : 0.35f));
    }

    protected override void SetAmount(float amount)
    {
        base.SetAmount(amount);
        Restyle();
    }

    async Task ShowPicture(BackendCollectibleItemConfig card)
    {
        _picture.Picture = card.Icon;
        if (await card.ItemVisualConfigs[0].GetIconAsync(Game.RunToken) is { } loaded && Card == card)
            _picture.Picture = loaded;
    }

    /// The rarest ones shine.
    static void DrawRays(SKCanvas canvas, SKRect window)
    {
        const int Count = 12;
        canvas.Save();
        canvas.ClipRect(window);
        var all = SKRect.Create(window.MidX - window.Height, window.MidY - window.Height, 2 * window.Height, 2 * window.Height);
        for (var i = 0; i < Count; i++)
            canvas.DrawArc(all, i * 360f / Count, 180f / Count, true, Brush.Fill(SKColors.White.Fade(0.35f)));
        canvas.Restore();
    }

    void Restyle()
    {
        if (Card == null)
            return;
        _picture.DieCut = IsOwned;
        _picture.Tint = IsOwned ? SKColors.White : Hues.Night.Fade(0.55f);
        _name.Style = Fonts.Small.At(30 * Math.Max(1, Unit)).In(SKColors.White, IsOwned ? Tone.Deep(0.62f) : null);
        Redraw();
    }
}
