namespace Wendlow;

/// A chance card with its face up: what happens, and what it brings or costs.
public sealed class ChanceCardItemView : Node2D
{
    public static readonly Vector2 CardSize = new(740, 960);

    const float Border = 28, Radius = 48, Lip = 16, PictureHeight = 380;

    readonly Label _text = new()
    {
        Style = Fonts.Heading.At(48),
        Wrap = true,
        Align = Align.Center,
        AlignDown = Align.Center,
        Margins = new(60, Border + PictureHeight + Gaps.M, 60, 200),
    };
    readonly Label _amount = new() { Style = Fonts.Title.At(72) };
    readonly Image _icon = new() { DieCut = true, Solid = false, Size = new(96) };

    public ChanceCardItemView()
    {
        Size = CardSize;
        Children =
        [
            new RoundedImage
            {
                Anchor = Anchor.FillTop, Margins = new(Border, 0), Offset = new(0, -Border), Height = PictureHeight, CornerRadius = Radius - 12,
                Children = [new Sky(),
                    new Image(Picture.Shipped("four-leaf-clover")) { DieCut = true, Solid = false, Anchor = Anchor.Center, Size = new(290) }],
            },
            _text,
            new Row(Gaps.S) { Anchor = Anchor.Bottom, Offset = new(0, Border + Lip + Gaps.M), Height = 110, Children = [_icon, _amount] },
        ];
    }

    /// `reward` as it will be paid.
    public void Init(string text, IEconomyItem reward, Picture? icon)
    {
        _text.Text = text;
        _icon.Picture = icon;
        _amount.Text = $"{(reward.Amount > 0 ? "+" : "")}{reward.Amount.GetPrettyNumber()}";
        _amount.Style = _amount.Style with { Color = reward.Amount < 0 ? Hues.Alert : Hues.Go };
    }

    /// Turns up like a card that was lying on its face.
    public Task Appear()
    {
        Active = true;
        Scale = new(0, 1.1f);
        return this.ScaleTo(1, 0.25f, Ease.OutBack).Ended;
    }

    protected override void Draw(SKCanvas canvas) => Surface.Sheet(Hues.Paper, Radius, Lip).Draw(canvas, Area);

    /// Printed rays. They stand still, so that nothing behind the card is drawn anew.
    sealed class Sky : Node2D
    {
        protected override void Draw(SKCanvas canvas)
        {
            const int Count = 14;
            canvas.DrawRect(Area, Brush.Fill(Hues.Event));
            var all = SKRect.Create(Area.MidX - Area.Width, Area.MidY - Area.Width, 2 * Area.Width, 2 * Area.Width);
            for (var i = 0; i < Count; i++)
                canvas.DrawArc(all, i * 360f / Count, 180f / Count, true, Brush.Fill(Hues.Event.Pale()));
        }
    }
}
