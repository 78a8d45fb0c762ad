namespace Wendlow;

/// What the rows of players and of teams share: place, gift and score on a card that stays in sight when it is the player's own.
public abstract class StandingsRow : GameEventListItemView
{
    protected const float PictureSize = StandingsCard.PictureSize;

    readonly StandingsCard _card;
    readonly BoolStateChanger _localUserStateChanger;
    Action<IClickableItemView>? _onClickAction;
    Node2D? _alignToBottomTransform;

    protected StandingsRow(ItemVisualsHandle rewardVisuals)
    {
        Height = Sizes.Row;
        EconomyItemToast = new(rewardVisuals);
        _card = new(Entrant, GiftView);
        Button.Add(_card);
        Children = [Button, EconomyItemToast];
        _localUserStateChanger = new(
            new SetColorStateSwitcher(() => _card.Tone, tone => _card.Tone = tone, StandingsCard.ToneOf(hers: false), StandingsCard.ToneOf(hers: true)));
        Button.Clicked += () => _onClickAction?.Invoke(this);
    }

    public Button Button { get; } = new() { Anchor = Anchor.Fill };

    public GiftView GiftView { get; } = new() { Active = false };
    public EconomyItemToast EconomyItemToast { get; }
    public Image PlacementIcon => _card.Medal;

    /// For an event that shows the reward itself beside the name. None does yet.
    public EconomyItemView? Reward { get; init => field = value == null ? null : Entrant.Add(value); }

    public GameEventPlayer? Player { get; private set; }
    public int Position { get; private set; }
    protected RemoteJsonItemBundle? Bundle { get; private set; }

    /// The farther the player has come, the more the reward holds.
    public bool ScalesReward { get; init; }

    protected Row Contents => _card.Contents;

    protected Node2D Place => _card.Place;

    protected Row Entrant { get; } = new(Gaps.S) { Grow = 1 };

    public override void RegisterCallback(Action<IClickableItemView> action) => _onClickAction = action;

    public override void UnregisterCallback() => _onClickAction = null;

    public override void SetAlignToBottomTransform(Node2D? targetTransform)
    {
        _alignToBottomTransform = targetTransform;
        Shift = default;
    }

    public override void Init(GameEventPlayer gameEventPlayer, int position, bool localUser)
    {
        Player = gameEventPlayer;
        Bundle = null;
        GiftView.Active = false;
        if (!ShowEntrant(gameEventPlayer, localUser))
            return;
        Position = position;
        PlacementIcon.Picture = StandingsCard.Medals.ElementAtOrDefault(position);
        PlacementIcon.Active = PlacementIcon.Picture != null;
        _card.PlaceText.Text = $"{position + 1}";
        _card.ScoreText.Text = gameEventPlayer.Score.GetPrettyNumber();
        _localUserStateChanger.SetState(localUser);
    }

    /// Called after the placement has been set, which gives the gift its colour.
    public void SetReward(RemoteJsonItemBundle bundle)
    {
        Bundle = bundle;
        GiftView.SetColor(Placements.CurrentState);
    }

    public List<IEconomyItem> RewardItems() =>
        (ScalesReward ? Bundle?.GetEconomyItems(Wallet.Economy) : Bundle?.GetItemsAsWritten(Wallet.Economy)) ?? [];

    public Task ShowRewardToast(CancellationToken token)
    {
        if (RewardItems() is not { Count: > 0 } items)
            return Task.CompletedTask;
        EconomyItemToast.Init(items, GiftView.WorldPosition, up: false, "Reward");
        return EconomyItemToast.Show(token);
    }

    /// False when the entry is of another kind than the row.
    protected abstract bool ShowEntrant(GameEventPlayer entry, bool localUser);

    /// Moves the row only after the list has scrolled, or it would tremble by a frame.
    /// It hangs a little over the edge, where the rows behind it would show through.
    protected override void Arranged()
    {
        const float Over = 2;
        if (_alignToBottomTransform is { } list)
            Shift = new(0, Math.Max(0, MathF.Round(Shift.Y + Area.Bottom - Over - list.To(this, new(0, list.Area.Bottom)).Y, 1)));
    }
}
