namespace Wendlow;

/// A figure of card that stands in a slot, such as a local or the landmark. Raided locals fall over.
public sealed partial class ItemOnStand : Node3D
{
    static readonly Vector3 FallenContentPosition = new(0, 0.06f, 0), FallenContentRotation = new(78, 0, 0);

    readonly Node3D _content = new() { Name = "Content" };
    readonly ProfileMeshGenerator _figure;
    readonly Model _foot = new() { Casts = false };
    IEconomyItem? _item;

    /// `scale` is the scale that the node itself will have. The figure makes up for it, so `height` always is in widths of a tile.
    public ItemOnStand(float height, float widest = 9, float border = 0.045f, float scale = 1, bool foot = true)
    {
        var size = new Vector3(BoardGameTileView.TileWidth / scale);
        _figure = new() { Height = height, Widest = widest, Border = border, Scale = size, Position = new(0, 0.02f * size.Y, 0) };
        _foot.Scale = size;
        _content.Add(_figure);
        Children = foot ? [_foot, _content] : [_content];
    }

    public Node3D Content => _content;

    /// Which of an item's looks stands here.
    public ItemVisualsHandle VisualsHandle { get; init; } = VisualContexts.Handle(VisualContexts.Usual);

    /// Of the figure, in widths of a tile.
    public float Height => _figure.Size.Y * _fit;

    public IEconomyItem? GetItem() => _item;

    /// Shows the item's icon, or a local in person. A local whose picture has not come yet appears when it does.
    public void Init(IEconomyItem item)
    {
        _item = item;
        var look = VisualsHandle.LookOf(item.TypeName.GetItemFactory());
        var person = look as HelpCityPersonItemVisuals;
        Init(person != null ? person.PersonImage : look?.Icon);
        if (person is { PersonImage: null })
            LoadSprite(person).Forget();
    }

    public async Task LoadSprite(HelpCityPersonItemVisuals? visuals)
    {
        if (visuals == null)
        {
            Log.Error("HelpCityPersonItemVisuals is null");
            return;
        }
        var item = _item;
        await visuals.LoadSprite(WendlowManager.StoredImageCache);
        if (Alive && item == _item)
            Show(visuals.PersonImage ?? Icons.Team);
    }

    /// Shows another picture; until there is one, nothing stands here. Whoever lay here before is forgotten.
    public void Init(Picture? sprite)
    {
        Fall(false, 0, 0);
        SetDizzy(false, animated: false);
        if (sprite == null)
            Unload();
        else
            Show(sprite);
    }

    public Task Prepare(Picture sprite) => _figure.Prepare(sprite);

    /// Hops just as well when only a neighbouring tile was hit.
    public void Impact(float force, float accumDelay, bool rotate, int direction)
    {
        this.JumpToPosition(Position, force * 0.2f, 1, 0.3f, delay: accumDelay);
        this.ShakeAngles(new(0, force * 6, force * 6), 0.4f, 3, accumDelay);
    }

    public void SetFallen(bool raided, bool animated) => Fall(raided, animated ? 1 : 0, animated ? 0.2f : 0);

    public void DoAppearAnim() => this.Play(Growing("Appear", 0.4f, 0, 1, Ease.OutBack));

    public void DoDisappearAnim() => this.Play(Growing("Disappear", 0.25f, 1, 0, Ease.InBack));

    public void DoHitEffect() => _figure.Play(new Clip("HitLocal", 0.5f)
        .Track(0, 0.5f, t => _figure.Angles = new(0, 0, 14 * (1 - t) * MathF.Sin(t * 3 * MathF.Tau)), 0, 1, Ease.Linear));

    public void Unload()
    {
        _figure.Unload();
        _foot.Mesh?.Dispose();
        _foot.Mesh = null;
    }

    protected override void Destroyed() => _foot.Mesh?.Dispose();

    Clip Growing(string name, float seconds, float from, float to, Ease ease) =>
        new Clip(name, seconds).Track(0, seconds, size => _content.Scale = new(size), from, to, ease);

    void Show(Picture sprite)
    {
        _figure.Generate(sprite);
        _foot.Mesh?.Dispose();
        var width = _figure.Size.X;
        _foot.Mesh = new(() => new MeshBuilder().Add(Toys.Foot(width), Vector3.Zero, 0, Follow.Disc));
        Fit();
    }

    void Fall(bool fallen, float turning, float moving)
    {
        SetEmojiVisible(fallen);
        _content.StopMoves();
        _content.TurnTo(fallen ? FallenContentRotation : Vector3.Zero, turning, fallen ? Ease.OutBounce : Ease.OutBack);
        _content.PositionTo(fallen ? FallenContentPosition : Vector3.Zero, moving, Ease.Linear);
    }
}
