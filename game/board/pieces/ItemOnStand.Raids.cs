namespace Wendlow;

/// What raids do to locals. On the player's board a local who has fallen shows what she thinks of it.
/// On the stage of a raid a crosshair marks each of them, and whoever was hit before sees stars.
partial class ItemOnStand
{
    const float CrosshairTime = 0.3f;

    static readonly Burst Stars = new() { Rate = 4, Lasts = float.MaxValue, Life = (0.6f, 0.9f), Size = (14, 22), Speed = (30, 60), Spread = 140 };

    Node3D? _emojiParent;
    Panel3D? _dizzy;

    /// Its number for whoever owns it, wherever it stands among its siblings.
    public new int Index { get; set; }

    public bool ShowEmoji { get; set; }

    public LocalSight LocalCrosshair => field ??= Above(0.45f).Add(new LocalSight(this));

    public void InitEmojies()
    {
        if (!ShowEmoji || _emojiParent != null)
            return;
        _emojiParent = Above(0.4f);
        _emojiParent.Active = false;
        // A card in the scene: as a panel it would lie over playing cards and buttons.
        _emojiParent.Add(new ProfileMeshGenerator { Height = 0.5f }).Generate(Picture.Shipped("face-with-spiral-eyes"));
    }

    public void EnableCrosshair(bool showCrosshair)
    {
        LocalCrosshair.StopMoves();
        LocalCrosshair.Scale = showCrosshair ? Vector3.Zero : Vector3.One;
        LocalCrosshair.ScaleTo(showCrosshair ? 1 : 0, CrosshairTime, showCrosshair ? Ease.OutBack : Ease.InBack);
        LocalCrosshair.Active = showCrosshair;
    }

    /// The stars come and go one by one, `animated` or not.
    public void SetDizzy(bool raided, bool animated)
    {
        if (raided)
            _dizzy ??= Above(0.3f).Add(new Panel3D(new Node2D
            {
                Size = default,
                Children = [Sparks(Stars with { Pictures = [Icons.EventScore] }), Sparks(Stars with { Colors = [Hues.Gold, SKColors.White] })],
            }));
        foreach (var sparks in _dizzy?.Content.Children.OfType<Particles>() ?? [])
            if (raided)
                sparks.Play();
            else
                sparks.Stop();

        static Particles Sparks(Burst look) => new(look) { Anchor = Anchor.Center, Radius = 16 };
    }

    void SetEmojiVisible(bool visible)
    {
        if (visible)
            InitEmojies();
        _emojiParent?.Active = visible && ShowEmoji;
    }

    /// A place over the slot, in which lengths are widths of a tile.
    Node3D Above(float height) => Add(new Node3D { Position = new(0, height * _figure.Scale.Y, 0), Scale = _figure.Scale });
}
