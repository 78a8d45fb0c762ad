namespace Wendlow;

/// A box or a crate on the table: it leaps when it becomes rarer, shakes when it does not, and bursts open.
public sealed class LootBoxView : Node2D
{
    /// Closed it stands in the middle; open it makes room for what comes out.
    const float Raised = 290, Large = 1.2f;

    readonly Image _lootBoxImage = new() { Solid = false };
    BoxDrawing? _drawing;
    float _open;

    public LootBoxView()
    {
        Size = new(BoxDrawing.Width, BoxDrawing.Height);
        Children = [_lootBoxImage];
        Rest();
    }

    public LootTier Tier
    {
        set
        {
            _drawing = value.Drawing;
            _lootBoxImage.Picture = value.Icon;
            Redraw();
        }
    }

    /// How far the box is open, from 0 to 1.
    public float Open
    {
        get => _open;
        private set
        {
            Paint(ref _open, value);
            _lootBoxImage.Active = value <= 0;
        }
    }

    // A call at 0 would never come: a clip plays on from there.
    public Clip UpgradeSuccessClip => field ??= new Clip("UpgradeSuccess", 0.45f)
        .Call(0.001f, Rest)
        .Track(0, 0.12f, Stretch, 0, -0.16f)
        .Track(0.12f, 0.24f, Stretch, -0.16f, 0.2f)
        .Track(0.24f, 0.45f, Stretch, 0.2f, 0, Ease.OutBack)
        .Track(0.12f, 0.27f, Lift, Raised, Raised + 110, Ease.OutQuad)
        .Track(0.27f, 0.45f, Lift, Raised + 110, Raised, Ease.InQuad);

    public Clip UpgradeFailClip => field ??= new Clip("UpgradeFail", 0.35f)
        .Call(0.001f, Rest)
        .Track(0, 0.35f, share => Angle = 8 * (1 - share) * MathF.Sin(share * 2 * MathF.Tau), 0, 1, Ease.Linear);

    public Clip OpenLootClip => field ??= new Clip("OpenLoot", 0.8f)
        .Track(0, 0.3f, share => Angle = 5 * MathF.Sin(share * 3 * MathF.Tau), 0, 1, Ease.Linear)
        .Track(0, 0.3f, Lift, Raised, 0, Ease.InOutSine)
        .Track(0, 0.3f, width => Scale = Scale with { X = width }, Large, 1.15f)
        .Track(0, 0.3f, height => Scale = Scale with { Y = height }, Large, 0.8f)
        .Track(0.3f, 0.6f, size => Scale = new(size), 0.85f, 1, Ease.OutBack)
        .Track(0.3f, 0.8f, open => Open = open, 0, 1, Ease.OutCubic);

    protected override void Draw(SKCanvas canvas)
    {
        if (_open > 0)
            _drawing?.Draw(canvas, _open);
    }

    /// A quick click may have broken off the last clip half way, so the next one first puts the box straight.
    void Rest()
    {
        Angle = 0;
        Stretch(0);
        Lift(Raised);
    }

    void Stretch(float by) => Scale = Large * new Vector2(1 - by / 2, 1 + by);

    void Lift(float y) => Shift = new(0, y);
}
