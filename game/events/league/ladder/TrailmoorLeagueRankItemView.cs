/*
 * Shows one rank as a shield with an icon, a number and a name. Init fills in the content and
 * SetRankState changes the look, through one state changer that drives size, colours and opacity
 * together. Init leaves the state alone for a given definition, so the caller sets it afterwards.
 */
namespace Wendlow;

/// The badge of a rank: large while it is hers, pale while it lies ahead.
public sealed class TrailmoorLeagueRankItemView : Node2D
{
    readonly Label _numberLabel = new() { Style = Fonts.Label.In(SKColors.White, Hues.Ink), Anchor = Anchor.At(0.5f, 0.14f), Pivot = new(0.5f) };
    readonly Label _nameLabel = new() { Style = Fonts.Label, Anchor = Anchor.Bottom, Pivot = new(0.5f, 1) };
    readonly Image _iconImage = new() { Anchor = new(new(0.25f, 0.3f), new(0.75f, 0.8f)), Fit = Fit.Inside, DieCut = true, Solid = false };
    readonly Image _backgroundImage = new() { Fit = Fit.Inside, Solid = false };
    readonly StateChanger<RankItemState> _rankStateChanger;

    /// A small one has no room for words.
    public TrailmoorLeagueRankItemView(float size, bool lettered)
    {
        Size = new(size);
        _numberLabel.Active = lettered;
        _nameLabel.Active = lettered;
        // An inner node carries the scale, so that growing leaves the size and position of this
        // one, which the ladder sets, untouched.
        var badge = Add(new Node2D { Children = [_backgroundImage, _iconImage, _numberLabel, _nameLabel] });
        // Values stand in the order completed, current, locked: a badge of 190 is drawn at 285
        // while it is current and at 171 while it is locked.
        _rankStateChanger = new(
            new SetScaleStateSwitcher(badge, Vector2.One, new Vector2(1.5f), new Vector2(0.9f)) { AnimationCurve = Ease.OutQuad },
            new SetColorStateSwitcher(_backgroundImage, SKColors.White, SKColors.White, Hues.Off),
            new SetCanvasGroupAlphaStateSwitcher(_iconImage, 1, 1, 0.45f),
            new SetColorStateSwitcher(_nameLabel, Hues.Ink, Hues.Ink, Hues.Quiet));
    }

    public RankItemState State => _rankStateChanger.CurrentState;

    public void Init(TrailmoorLeagueRankDefinition? definition)
    {
        if (definition == null)
            ApplyEmptyState();
        else
            ShowRank(definition);
    }

    public void ApplyEmptyState()
    {
        // A definition without values clears both texts and switches both pictures off.
        ShowRank(new());
        SetRankState(RankItemState.Locked, animate: false);
    }

    /// <summary>
    /// Null in place of this node asks for the change without animation.
    /// </summary>
    public void SetRankState(RankItemState state, bool animate) => _rankStateChanger.SetStateAnimated(state, animate ? this : null);

    void ShowRank(TrailmoorLeagueRankDefinition rank)
    {
        _numberLabel.Text = rank.Number ?? "";
        _nameLabel.Text = rank.Name == null ? "" : Terms.Get(rank.Name);
        _iconImage.Picture = rank.Icon;
        _iconImage.Active = rank.Icon != null;
        _backgroundImage.Picture = rank.Background;
        _backgroundImage.Active = rank.Background != null;
    }
}
