namespace Wendlow;

/// Another traveller's piece, with her name over it. The board says where it goes.
public sealed class BoardGameOpponent : Node3D, IItemView<WendlowEventUserData>, ITypedItemView<WendlowEventUserData>
{
    /// A little smaller than the player's own.
    const float ModelScale = 0.9f;

    const float HopHeight = 0.5f, HopTime = 0.2f;
    const float Aside = 0.4f, StepHeight = 0.15f, StepTime = 0.3f;
    const float NametagTime = 0.2f;

    /// Seconds from one sway to the next, and the share of them that it takes. In between nothing has to be drawn.
    const float IdleTime = 7, Swaying = 0.15f;

    readonly Node3D _body = new() { Name = "Body" }, _swaying = new() { Name = "Swaying" };
    readonly PieceSign _result = new() { Position = new(0, Pawn.Height + 0.26f, 0) };
    readonly Clip _jumpFromBus, _jumpIntoBus;
    WendlowEventUserData _item = new();
    Node3D? _instantiatedModel;
    Picture? _downloaded;
    Tween? _moving;

    /// Where it belongs while it has stepped aside.
    Vector3? _stepBackPosition;

    public BoardGameOpponent()
    {
        var shade = new Shade { Radius = 0.4f * BoardGameTileView.TileWidth };
        PlayerModel = new() { Name = "PlayerModel", Children = [_swaying, BoardGameUsername, _result, shade] };
        base.Hit = Pawn.Reach;
        Add(_body).Add(PlayerModel);
        _jumpFromBus = Leaps.FromBus(_body);
        _jumpIntoBus = Leaps.IntoBus(_body);
        HitAnimation = new(this, 0.35f, Flinch) { Ease = Ease.Linear };
        IdleAnimation = new Tween(this, 0, 1, IdleTime, Sway, Ease.Linear).Loop();
    }

    public string TypeName => "Opponent";
    public WendlowEventUserData UserData => _item;

    /// None until the board has given it a place.
    public TileData? CurrentTileData { get; set; }

    public bool IsOnTheWay => _moving is { Running: true };

    public Node3D PlayerModel { get; }
    public BoardGameUsername BoardGameUsername { get; } = new(height: Pawn.Height * ModelScale + 0.16f);
    public TweenAnimation HitAnimation { get; }
    public Tween IdleAnimation { get; }

    /// Shows her picture; none on a model that has a face of its own.
    public ProfileMeshGenerator? ProfileRenderer => (_instantiatedModel as Pawn)?.Portrait;

    public WendlowEventUserData GetItem() => _item;

    public void Init(WendlowEventUserData item)
    {
        _item = item;
        CurrentTileData = null;
        _stepBackPosition = null;
        _moving?.Stop();
        Undress();
        _result.Hide();
        this.Sample(_jumpFromBus, 0);
        PlayerModel.StopMoves();
        PlayerModel.Position = Vector3.Zero;
        BoardGameUsername.StopMoves();
        BoardGameUsername.Scale = Vector3.Zero;
    }

    /// Puts on her face, colour and name.
    public async Task LoadImage()
    {
        var avatars = ProfileIconItemView.ProfileIconsCosmetics.CosmeticItems;
        if (avatars.Count == 0)
        {
            Log.Error("No possible profiles found");
            return;
        }
        var player = _item;
        var index = player.ProfileData?.ProfileAvatarIndex ?? 0;
        var avatar = avatars[index >= 0 && index < avatars.Count ? index : 0];
        // A catalogue may have a gap.
        if (avatar == null)
        {
            Log.Error("Profile is null");
            avatar = avatars[0];
        }
        var color = WendlowManager.ProfileCosmeticConfig.GetColor(player.ProfileData?.ProfileColorIndex ?? 0);
        var make = await avatar.Prefab();
        if (avatar.IconSprite != null)
            await Pawn.Prepare(avatar.IconSprite, color);
        if (!Alive || player != _item)
            return;
        Undress();
        _instantiatedModel = _swaying.Add(Pawn.Unless(make, avatar.IconSprite, color));
        _instantiatedModel.Scale = new(BoardGamePlayer.ModelScale * ModelScale);
        BoardGameUsername.Init(player.Username ?? "");
    }

    /// Shows a picture from the web as her face. When none comes, she keeps the one she has. In play all have the face that `LoadImage` puts on.
    public async Task LoadImageCoroutine(string url)
    {
        var portrait = ProfileRenderer;
        if (await Web.Send(new(url), Game.RunToken) is not { Ok: true } reply)
            return;
        Picture? face = null;
        await Guard.Await($"{url} is no picture.", async () => face = await Picture.FromBytes(url, reply.Body));
        if (face == null || !portrait.IsAlive() || portrait != ProfileRenderer)
        {
            face?.Dispose();
            return;
        }
        portrait.Generate(face);
        _downloaded?.Dispose();
        _downloaded = face;
    }

    public Tween? Rotate(BaseTileView? next, BaseTileView? afterNext, float duration)
    {
        if (next == null || afterNext == null)
            return null;
        var way = (ToLocal(afterNext.WorldPosition) - ToLocal(next.WorldPosition)) with { Y = 0 };
        return way == Vector3.Zero ? null : PlayerModel.TurnTo(Calc.Looking(way, Vector3.UnitY), duration);
    }

    /// One hop for each tile, looking at the one after it.
    public void Walk(IEnumerable<(BaseTileView Tile, BaseTileView? After)> way, Action arrived)
    {
        _moving?.Finish();
        _stepBackPosition = null;
        var walk = new Timeline(this);
        foreach (var (hop, (tile, after)) in way.Index())
        {
            walk.At(hop * HopTime, this.JumpTo(tile.SurfaceTransform(false).WorldPosition, HopHeight, 1, HopTime));
            if (Rotate(tile, after, HopTime) is { } turn)
                walk.At(hop * HopTime, turn);
        }
        _moving = walk;
        walk.Then(() =>
        {
            _moving = null;
            arrived();
        });
    }

    /// Makes room, to her left; a step back on the way where one of the two would then hide the other.
    public void StepAside()
    {
        _moving?.Finish();
        if (_stepBackPosition != null)
            return;
        _stepBackPosition = WorldPosition;
        var left = -PlayerModel.Right;
        var ahead = BoardSeating.Of(destination: false, BoardCamera.IsWide).Ahead;
        Step(WorldPosition + Aside * (Math.Abs(Vector2.Dot(new(left.X, left.Z), ahead)) > 0.5f ? -PlayerModel.Forward : left));
    }

    /// The player looks from another side of the board now.
    public void StepAsideAnew()
    {
        if (_stepBackPosition == null)
            return;
        StepBack();
        StepAside();
    }

    public void StepBack()
    {
        if (_stepBackPosition is not { } place)
            return;
        _stepBackPosition = null;
        _moving?.Stop();
        Step(place);
    }

    public void ResetPlayerModelPosition() => PlayerModel.JumpToPosition(Vector3.Zero, StepHeight, 1, StepTime);

    /// The player has landed on its tile.
    public new void Hit() => HitAnimation.Restart();

    public Task Appear() => Leap(_jumpFromBus);

    public Task Disappear() => Leap(_jumpIntoBus);

    public void ShowNametag() => BoardGameUsername.ScaleTo(1, NametagTime, Ease.InBounce);

    /// Hers alone. Where all have to go, `BoardGameOpponents.ShowsNames` is off.
    public void HideNametag() => BoardGameUsername.ScaleTo(0, NametagTime, Ease.InBounce);

    public void TriggerRewardArriveEffect() => PlayerModel.Punch(new(0.25f), 0.3f, vibrato: 4);

    public void PlayResultAnimation(bool correct) => _result.ShowResult(correct);

    protected override void Destroyed() => _downloaded?.Dispose();

    void Step(Vector3 place) => _moving = this.JumpTo(place, StepHeight, 1, StepTime);

    /// Where nobody looks, or nobody looks any more, it is over at once.
    async Task Leap(Clip clip)
    {
        var player = _item;
        if (Shown)
            await this.Play(clip).Ended;
        if (Alive && !Shown && player == _item)
            this.Sample(clip, clip.Length);
    }

    void Undress()
    {
        _instantiatedModel?.Destroy();
        _instantiatedModel = null;
    }

    void Flinch(float t)
    {
        var squash = 0.35f * MathF.Sin(t * MathF.Tau * 1.5f) * (1 - t);
        _swaying.Scale = new(1 + squash / 2, 1 - squash, 1 + squash / 2);
    }

    void Sway(float t) => _swaying.Angles = new(0, 0, t < Swaying && !Window.Strained ? 7 * MathF.Sin(t / Swaying * MathF.Tau) : 0);
}
