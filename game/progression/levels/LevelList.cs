namespace Wendlow;

/// The levels one above the other, from the first at the bottom to some way ahead, and the line that leads up through them. Heights count from the lower end.
/// It is as wide as the page, so that the mouse wheel turns it from everywhere.
sealed class LevelList : ScrollView
{
    /// Room below the first level for the player and the words of her first look, and room above the last one.
    const float Below = 500, Above = 120;

    /// The words of the first look hang from a row's pivot. From so high up they stand at the foot of the page, clear of her face.
    const float PivotHeight = 2.4f;

    const float Row = LevelUpRewardItemView.RowHeight, LineWidth = 20;

    // A level's stop lies in the middle of its row, so all that follows the line begins half a row up.
    readonly Node2D _trail = new() { Offset = new(0, Row / 2) };
    readonly Node2D _experienceMeterBounds = new() { Margins = new(0, 0, 0, -Gaps.L) };
    readonly Line _track = new(Hues.Night.Fade(0.35f)), _line = new(Hues.Gold);
    readonly Rays _glowBehindUpcoming = new() { Anchor = Anchor.Bottom, Pivot = new(0.5f), Size = new(760), Active = false };

    public LevelList(ItemVisualsHandle visuals)
    {
        var rows = new Node2D { MaxWidth = Canvas.Width };
        Rows = new(rows, () => new(visuals) { Pivot = new(0.5f, PivotHeight) })
        {
            ScrollRect = this,
            ContentTransform = Content,
            ConstantItemSize = true,
            Padding = new(Below, Above),
        };
        _trail.Add(Meter);
        foreach (var part in (Node2D[])[_glowBehindUpcoming, _track, _line, rows, _trail])
            Content.Add(part);
        Add(_experienceMeterBounds);
    }

    public ViewportItemViewPool<LevelUpRewardItemView, TierRewardCurrencyTuple> Rows { get; }

    public Avatar Meter { get; } = new() { Size = new(140), Anchor = Anchor.Bottom, Pivot = new(0.5f) };

    public float LineLength { get => _line.Height; set => _line.Height = value; }

    public void Init(IReadOnlyList<TierRewardCurrencyTuple> levels)
    {
        _glowBehindUpcoming.Active = false;
        Rows.Init(levels);
        _track.Height = Rows.GetItemPosition(levels.Count - 1);
    }

    /// In a broad upright window the rays reach beyond the page.
    protected override void Clip(SKCanvas canvas) => canvas.ClipRect(SKRect.Inflate(Area, Canvas.WindowWidth, 0));

    public void GlowBehind(LevelUpRewardItemView row)
    {
        _glowBehindUpcoming.Active = true;
        _glowBehindUpcoming.Offset = new(row.ContentTransform.Offset.X, Rows.GetItemPosition(row.GetItem().TierIndex) + Row / 2);
    }

    /// Looking far ahead, the player still sees in which direction she is.
    public void PlaceMeter()
    {
        var low = _trail.Area.Height - _experienceMeterBounds.To(_trail, new(0, _experienceMeterBounds.Area.Height)).Y;
        var high = _trail.Area.Height - _experienceMeterBounds.To(_trail, Vector2.Zero).Y;
        Meter.Offset = new(0, MathF.Round(Math.Max(low + Meter.Height, Math.Min(LineLength, high - Meter.Height)), 1));
    }

    sealed class Line : Node2D
    {
        readonly SKColor _tone;

        public Line(SKColor tone)
        {
            _tone = tone;
            Anchor = Anchor.Bottom;
            Offset = new(0, Row / 2);
            Size = new(LineWidth, 0);
        }

        protected override void Draw(SKCanvas canvas) => canvas.Box(Area, LineWidth / 2, _tone);
    }
}
