namespace Wendlow;

/// The way to an event: it shows the player's points and her place, and the points that she earns fly here.
public class GameEventButtonItemView : HUDButton
{
    /// How often the service is asked for her place while she doesn't score.
    protected const double SecondsBetweenQuestions = 30;

    static readonly Burst Climbed = Bursts.Firework with { Count = 24, Speed = (200, 480) };

    readonly Particles _uiParticle = new(Climbed);
    readonly StateChanger<Placement> _placementStateChanger;
    readonly Newest _requests = new();
    int? _cachedPlacementIndex;
    Economy? _economy;
    Routine? _animation;
    double _askedAt;

    public GameEventButtonItemView(Picture icon, SKColor tone) : this(icon, tone, new TimerText())
    {
    }

    public GameEventButtonItemView(Picture icon, SKColor tone, TimerText? timerText) : base(icon, tone, timerText)
    {
        Button.Add(MoveTargetScript);
        NotificationItem.Add(_uiParticle);
        _placementStateChanger = new(
            new SetColorStateSwitcher(() => NotificationItem.Template.CustomColor, PaintBadge, Hues.Legendary, Hues.Common, Hues.Play.Deep(), Hues.Info));
    }

    public enum Placement
    {
        First,
        Second,
        Third,
        None,
    }

    /// Follows her points; `Points` makes the usual one.
    public RefreshingEconomyItemView? CurrencyItemView
    {
        get;
        init => field = value == null ? null : Button.Add(value);
    }

    /// Her place in the badge is nothing that waits for her.
    public override bool Calls => _cachedPlacementIndex == null && base.Calls;

    public MoveTargetHandle? MoveTargetHandle { get; init; }

    protected MoveTargetScript MoveTargetScript { get; } = new();

    public static RefreshingEconomyItemView Points()
    {
        var amount = new Label { Style = Fonts.Small.In(SKColors.White, Hues.Ink), Align = Align.Center };
        return new()
        {
            Anchor = Anchor.FillBottom,
            Height = 44,
            AmountText = amount,
            AnimateUpdate = true,
            FormatThousands = true,
            HasValueStateChanger = new(new SetEnabledStateSwitcher(amount, false, true)),
            Children = [amount],
        };
    }

    /// The place in another event, or in a group that she has left, is no place to climb from.
    public override void Init(FeatureContentTuple item)
    {
        if (item != GetItem() || item.GetGameEvent()?.IsJoined() != true)
            _cachedPlacementIndex = null;
        base.Init(item);
    }

    public override void Init(Economy economy)
    {
        base.Init(economy);
        if (GetItem().FeatureContent is IItemFactory points)
            CurrencyItemView?.Init(economy, points);
        // The columns are filled anew after every tile, which is no reason to ask the service each time.
        if (_cachedPlacementIndex == null || Game.RealTime - _askedAt >= SecondsBetweenQuestions)
            UpdateNotification();
        if (_economy == null)
        {
            EventsManager.OnEventJoinStatusChanged += UpdateNotification;
            economy.RegisterItemUpdatedCallback(OnBalanceChanged);
        }
        _economy = economy;
        if (MoveTargetHandle != null)
            MoveTargetScript.Init(MoveTargetHandle);
    }

    public override void UpdateNotification() => UpdatePlacement().Forget();

    public void UpdateNotification(long id, bool joined) => UpdateNotification();

    public async Task UpdatePlacement()
    {
        var wanted = _requests.Begin(this);
        _askedAt = Game.RealTime;
        var item = GetItem();
        var gameEvent = item.FeatureContent is IPVPEventContent or ITeamEventContent ? item.GetGameEvent() : null;
        var place = gameEvent == null ? 0 : await gameEvent.GetLocalPlayerPlacement();
        if (!wanted())
            return;
        if (place < 1)
        {
            _animation?.Stop();
            NotificationItem.SetNotification("", false);
            return;
        }

        var placement = PlacementOf(place);
        var joined = gameEvent!.IsJoined();
        _animation?.Stop();
        if (Shown && joined && _cachedPlacementIndex is { } before && before != place - 1)
            _animation = Run(token => AnimatePlacement(placement, before, place - 1, token));
        else
            ShowPlace(place, placement, joined);
        _cachedPlacementIndex = place - 1;
    }

    /// Waits for the points to land first.
    public async Task AnimatePlacement(Placement placement, int previousPlacementIndex, int newPlacementIndex, CancellationToken token)
    {
        await Game.Seconds(1, token);
        if (newPlacementIndex < previousPlacementIndex)
        {
            NotificationItem.Punch(0.3f, 0.6f);
            _uiParticle.Play();
        }
        ShowPlace(newPlacementIndex + 1, placement, shown: true);
    }

    /// A place that was found before anybody could see the button is no place to climb from.
    protected override void Awake() => _cachedPlacementIndex = null;

    /// A new place may still have been on its way into the badge when the button was hidden.
    protected override void Appeared()
    {
        base.Appeared();
        if (_cachedPlacementIndex is { } index)
            ShowPlace(index + 1, PlacementOf(index + 1), NotificationItem.Active);
    }

    protected override void Destroyed()
    {
        if (_economy == null)
            return;
        EventsManager.OnEventJoinStatusChanged -= UpdateNotification;
        _economy.UnregisterItemUpdatedCallback(OnBalanceChanged);
    }

    /// Hears of her points as soon as she has them, also while they still fly. The answer brings them as well, but then nothing changes.
    void OnBalanceChanged(IEconomyItem? item, IItemFactory type, int change)
    {
        if (change != 0 && type.TypeName == TypeName)
            UpdateNotification();
    }

    static Placement PlacementOf(int place) => (Placement)Math.Min(place - 1, (int)Placement.None);

    void ShowPlace(int place, Placement placement, bool shown)
    {
        NotificationItem.SetNotification($"{place}", shown);
        _placementStateChanger.SetState(placement);
    }

    /// A place is nothing that waits for her, so it is not red and does not stir.
    void PaintBadge(SKColor color)
    {
        var template = NotificationItem.Template;
        template.Color = NotificationTemplate.TemplateColor.Custom;
        template.CustomColor = color;
        template.Animate = false;
        template.SetColor();
    }
}
