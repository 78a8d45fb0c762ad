/*
 * Builds a news card and stores what the player does with it. The constructor wires the child
 * views once; Init then binds a NewsItemData, and Refresh sets again only what depends on its
 * state. Read and Claim store their marks through WendlowUserDataManager but leave the card as it
 * looks, so a caller that keeps it on screen has to call Refresh afterwards. The handlers look up
 * the data and the callback at the moment of the click, so a card can be bound to other news
 * without being wired again.
 */
using System.Globalization;

namespace Wendlow;

/// One piece of news: picture, text and date, perhaps a link and a present.
public sealed class NewsItemView : Node2D, IClickableItemView
{
    const float Slide = 0.35f;

    Action<IClickableItemView>? _callback;

    public NewsItemView(ItemVisualsHandle rewardVisuals)
    {
        var rewards = new Row(Gaps.M) { Align = Align.Center };
        var unread = new NotificationItem { Anchor = Anchor.TopLeft, Pivot = new(0.3f, 0.7f), Free = true };
        var words = new Column(Gaps.XS) { Grow = 1, Children = [TitleText, DescriptionText, PublishedAtText] };
        var foot = new Row(Gaps.S) { Align = Align.Center, Children = [rewards, new Node2D { Grow = 1 }, ActionButton, ClaimButton] };
        var card = new Card { Children = [ReadButton, new Row(Gaps.M) { Align = Align.Start, Children = [LoadingImage, words] }, foot, unread] };
        ContentTransform = Add(card);
        RewardPool = new(rewards, () => ItemTemplates.SmallReward(rewardVisuals));
        unread.SetNotification(Terms.Get("News/New"), true);
        // The first value belongs to false, the second to true: unread news shows the badge, read
        // news hides it.
        HasReadStateChanger = new(new SetEnabledStateSwitcher(unread, true, false));
        // Without a present the row of rewards is hidden and the button has the Info colour; with
        // one the row shows and the button turns to Go.
        HasRewardsStateChanger = new(
            new SetEnabledStateSwitcher(rewards, false, true),
            new SetColorStateSwitcher(() => ClaimButton.Tone, tone => ClaimButton.Tone = tone, Hues.Info, Hues.Go));
        ReadButton.Clicked += () => _callback?.Invoke(this);
        ActionButton.Clicked += () => Desktop.Open(NewsItemData.ClickUrl);
    }

    public NewsItemData NewsItemData { get; private set; } = new();
    public Node2D ContentTransform { get; }
    public Label TitleText { get; } = new() { Style = Fonts.Label, Wrap = true };
    public Label DescriptionText { get; } = new() { Style = Fonts.Body.In(Hues.Quiet), Wrap = true };
    public Label PublishedAtText { get; } = new() { Style = Fonts.Small };
    public LoadingBackgroundImage LoadingImage { get; } = new() { Size = new(160), Solid = false, DieCut = true, Fallback = Picture.Shipped("newspaper") };
    public Button ReadButton { get; } = new() { Free = true };

    /// In the list it opens the news; in the popup it claims the present, if there is one, and closes.
    public PushButton ClaimButton { get; } = new() { Height = Sizes.SmallButton };

    public PushButton ActionButton { get; } = new(Terms.Get("News/Link"), Hues.Paper) { Height = Sizes.SmallButton };
    public string ButtonText => ClaimButton.Text;
    public EconomyItemQuantityViewPool RewardPool { get; }
    public BoolStateChanger HasRewardsStateChanger { get; }
    public BoolStateChanger HasReadStateChanger { get; }

    /// <summary>
    /// Can be called again with other news. The rewards are filled only for news with a present;
    /// for the rest Refresh has already hidden their row.
    /// </summary>
    public void Init(NewsItemData newsItemData)
    {
        NewsItemData = newsItemData;
        TitleText.Text = newsItemData.Title ?? "";
        DescriptionText.Text = newsItemData.Text ?? "";
        LoadingImage.Init(WendlowManager.StoredImageCache, newsItemData.ImageUrl);
        var published = newsItemData.PublishedAt.ToUtcDateTime();
        // News up to a day old shows its time, older news its date. Published at 10:00, it still
        // shows the time at 09:00 the next day, and the date at 11:00. The age is reckoned in UTC,
        // and only the text is turned into local time.
        var format = published.AddDays(1) < OlvixApi.AssumedBackendTime ? Terms.Get("Date/Short") : "HH:mm";
        PublishedAtText.Text = published.ToLocalTime().ToString(format, CultureInfo.InvariantCulture);
        Refresh();
        // Types without a factory are left out of the picture only; Claim still passes them on.
        if (NewsItemData.HasPresent)
            RewardPool.Init(Rewards().Where(reward => Wallet.Economy.GetFactory(reward.TypeName) != null), initDirectly: true);
        ActionButton.Active = !string.IsNullOrEmpty(newsItemData.ClickUrl);
    }

    public void Refresh()
    {
        ClaimButton.Text = Terms.Get(NewsItemData.HasPresent ? "Claim" : "OpenNews");
        HasRewardsStateChanger.SetState(NewsItemData.HasPresent);
        HasReadStateChanger.SetState(!NewsItemData.IsNew);
    }

    /// <summary>
    /// Writes nothing if the news is already read, so repeated calls do no harm.
    /// </summary>
    public Task Read(CancellationToken token)
    {
        if (NewsItemData.IsRead)
            return Task.CompletedTask;
        WendlowUserDataManager.SetReadNews(NewsItemData.Id);
        return Game.NextFrame(token);
    }

    /// <summary>
    /// Also serves news without a present: it is marked as read and claimed, and the list of
    /// rewards is empty. That lets "Claim all" treat each entry alike.
    /// </summary>
    public Task Claim(CancellationToken token)
    {
        if (NewsItemData.IsClaimed)
            return Task.CompletedTask;
        if (!NewsItemData.IsRead)
            WendlowUserDataManager.SetReadNews(NewsItemData.Id);
        // Stored before the rewards are given, so the mark already stands while the returned task
        // is running.
        WendlowUserDataManager.SetClaimedNews(NewsItemData.Id);
        return WendlowManager.GiveEconomyRewardsSafely(Rewards(), "In-game news", token);
    }

    public void RegisterCallback(Action<IClickableItemView> action) => _callback = action;

    public void UnregisterCallback() => _callback = null;

    public Task ShowAnimation() => ContentTransform.ShiftTo(Vector2.Zero, Slide, Ease.OutBack).Ended;

    public Task HideAnimation() => ContentTransform.ShiftTo(new(Canvas.Width, 0), Slide, Ease.InBack).Ended;

    /// A type that this version does not know stays in the list, so that whoever pays can report it.
    List<IEconomyItem> Rewards() =>
    [
        .. (NewsItemData.Rewards ?? []).Select(line =>
            Wallet.Economy.GetFactory(line.ItemTypeName)?.Create(line.Amount) ?? new CurrencyItem(line.Amount, line.ItemTypeName)),
    ];
}
