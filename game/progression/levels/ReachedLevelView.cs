namespace Wendlow;

/// Presents a level that has just been reached: what opens, what it is good for, and what there is to take along.
public sealed class ReachedLevelView : Node2D
{
    const float CardWidth = 760, Coming = 0.4f, Going = 0.3f;

    readonly Cover _cover = new();
    readonly Rays _rays = new() { Anchor = Anchor.Center, Size = new(1500) };
    readonly Ribbon _title = new() { Anchor = Anchor.Top, Pivot = new(0.5f), Tone = Hues.Gold };
    readonly Chip _kind = new() { Height = 60 };
    readonly Image _icon = new() { Height = 300, DieCut = true, Solid = false };
    readonly Label _name = new() { Style = Fonts.Title, Align = Align.Center };
    readonly Label _text = new() { Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center, Wrap = true };
    readonly EconomyItemQuantityViewPool _more;
    readonly Node2D _sheet;

    public ReachedLevelView(ItemVisualsHandle visuals)
    {
        Active = false;
        var cells = new Row(Gaps.M) { Justify = Align.Center };
        _more = new(cells, () => ItemTemplates.Reward(visuals));
        _sheet = new Node2D
        {
            Anchor = Anchor.Center,
            Width = CardWidth,
            Children =
            [
                new Card(Gaps.M)
                {
                    Radius = Radii.Popup,
                    Padding = new(48, 96, 48, 64),
                    Children = [new Row { Justify = Align.Center, Children = [_kind] }, _icon, _name, _text, cells],
                },
                _title,
            ],
        };
        Children = [_cover, _rays, _sheet];
    }

    /// Comes out of the level's card in the list.
    public async Task Show(TierRewardCurrencyTuple level, Node2D? card, CancellationToken token)
    {
        Fill(level);
        Active = true;
        LayoutNow();
        _title.Unfolded = 0;
        await Move(card, 0, 1, Coming, Ease.OutBack, token);
        AudioManager.Instance.PlayAudioClip("LevelUp");
        CompletedExplosions.Celebrate(withFanfare: false);
        _ = new Tween(this, 0, 1, 0.15f, way => _title.Unfolded = way);
    }

    /// Back to where it came from.
    public async Task Hide(Node2D? card, CancellationToken token)
    {
        await Move(card, 1, 0, Going, Ease.InBack, token);
        Active = false;
    }

    /// Where this reward is shown.
    public Node2D PlaceOf(IEconomyItem reward) => _more.GetRewardItemView(reward) ?? (Node2D)_icon;

    void Fill(TierRewardCurrencyTuple level)
    {
        var first = level.TierReward.Rewards[0];
        _title.Text = Terms.Format("Levels/Reached", level.TierIndex + 1);
        _kind.Text = Terms.Get(level.KindTerm);
        _kind.Tone = level.KindTone;
        _icon.Picture = first.ItemConfig.Icon;
        _name.Text = first.Title();
        _text.Text = Terms.OrText(first.ItemConfig.ItemVisualConfigs[0].Description);
        _text.Active = _text.Text != "";
        _more.Init(level.TierReward.EconomyItems().Skip(1), initDirectly: true);
    }

    /// `card` is where the sheet is at 0.
    Task Move(Node2D? card, float from, float to, float seconds, Ease ease, CancellationToken token)
    {
        var start = card == null ? Vector2.Zero : card.Box.Center - _sheet.Box.Center + _sheet.Shift;
        var small = card == null ? 0.4f : card.Area.Width / CardWidth;
        return new Tween(this, from, to, seconds, way =>
        {
            _sheet.Shift = Vector2.Lerp(start, Vector2.Zero, way);
            _sheet.Scale = new(Calc.MixFree(small, 1, way));
            _cover.Alpha = _rays.Alpha = Math.Clamp(way, 0, 1);
        }, ease).Ended.WaitAsync(token);
    }
}
