/*
 * Fills the banner from its item. Init stores the item and runs Setup, which can be run again
 * later to read the same item anew: name, icon, season, timers, the looks of a grouped pass, and
 * at the end the badge and the bar through UpdateNotification. SetUpcomingState has to come after
 * Init, because it reads the item and overwrites the season and the premium chip that Setup has
 * written. The stored end of the period lets IsOutdated notice that the season has turned.
 */
namespace Wendlow;

/// A pass on a card: its season, the time that is left, what there is to win and how far she has come.
public partial class PassBannerItemView : Node2D, IItemView<FeatureContentTuple>, ITypedItemView<FeatureContentTuple>, IClickableItemView
{
    FeatureContentTuple _item;
    /// <summary>
    /// The end that the timer was last given. If it was 1 March and the period now ends on 1 April,
    /// IsOutdated is true until Setup stores the new end. A feature without a period is never
    /// outdated.
    /// </summary>
    DateTime _end;

    public virtual string? TypeName => _item.ContentId;

    string ITypedItemView<FeatureContentTuple>.TypeName => TypeName ?? "";

    /// The next season has begun since the banner was filled, perhaps while the computer slept.
    public bool IsOutdated => _item.Feature is IPeriodConfig period && period.EndTime(Now) != _end;

    static DateTime Now => OlvixApi.AssumedBackendTime;

    public virtual FeatureContentTuple GetItem() => _item;

    public virtual void Init(FeatureContentTuple item)
    {
        _item = item;
        Setup();
    }

    public virtual void RegisterCallback(Action<IClickableItemView> action)
    {
        // Clearing first means that a second registration replaces the callback, so one click does
        // not run two.
        _listeners.Clear();
        _listeners.Add(() => action(this));
    }

    public virtual void UnregisterCallback() => _listeners.Clear();

    public virtual void Setup()
    {
        if (_itemVisualsHandle.GetVisualConfig(_item.FeatureContent) is not { } look)
            return;
        _nameText.Text = Terms.OrText(look.GetName(1));
        // Without an icon the tokens keep the picture they have.
        if (look.Icon != null)
            foreach (var token in _tokenImages)
                token.Picture = look.Icon;
        ShowSeason(ahead: 0);
        if (_item.Feature is IPeriodConfig period)
        {
            // The timer and _end get the same value in one step, so IsOutdated judges by the very
            // end that is on show.
            _passTimer.Init(_end = period.EndTime(Now));
            // There may be no next start, and one that has passed would leave nothing to count
            // down to.
            if (period.GetNextStartTime(Now) is { } next && next > Now)
                _nextOccurrenceTimer.Init(next);
        }
        if (_item.FeatureContent is PassEventContentConfig pass)
            ShowGrouped(pass);
        UpdateNotification();
    }

    /// An upcoming banner tells of the next season, in which she owns nothing yet.
    public void SetUpcomingState(bool isUpcoming)
    {
        _upcomingStateChanger.SetState(isUpcoming);
        // Setup may have lit the chip for the running season, and the upcoming cases below do not
        // touch it.
        if (isUpcoming)
            PremiumStateChanger.SetState(false);
        // The guarded cases stand first, so the plain ones after them are reached only by a
        // running pass.
        switch (_item.FeatureContent)
        {
            case PassEventContentConfig when isUpcoming:
                ShowSeason(ahead: 1);
                break;
            case TravelPassEventContent when isUpcoming:
                SetSeason(WendlowUserDataManager.PassId + 1);
                break;
            case PassEventContentConfig grouped:
                PremiumStateChanger.SetState(grouped.AllTierGroupsUnlocked());
                break;
            case TravelPassEventContent travel:
                PremiumStateChanger.SetState(travel.AnyPremiumUnlocked());
                break;
        }
    }

    /// Beside the bar stands the goal, not the tier.
    public void SetSliderVariables(int current, int max, int currentTierIndex)
    {
        // A goal of 0 gives an empty bar instead of a division by zero. The cast keeps the
        // fraction: 30 of 120 gives 0.25, where whole numbers would give 0.
        _slider.Value = max > 0 ? current / (float)max : 0;
        _slider.Text = $"{current}/{max}";
        _sliderNextTierText.Text = $"{max}";
    }

    /// The badge and the bar tell of the same points.
    public void UpdateNotification()
    {
        if (_item.FeatureContent is INotificationProvider pass)
            _notificationItem.SetNotification(pass.GetNotificationAlert());
        // The points of a travel pass come from the wallet, those of a grouped pass from its own
        // data. A grouped pass without data leaves the bar as it was.
        if (_item.FeatureContent is TravelPassEventContent travel)
            ShowProgress(travel, Wallet.Economy.AmountOf(travel));
        else if (_item.FeatureContent is PassEventContentConfig { PassData: { } data } grouped)
            ShowProgress(grouped, data.Amount);
    }

    protected void SetSeason(int season) => _seasonText.Text = Terms.Format("PassSeason", season);

    /// <summary>
    /// Totals beyond the number of views are left out. With two totals the third view is hidden and
    /// not filled, so the index stays inside the list.
    /// </summary>
    protected void ShowTotals(IReadOnlyList<IEconomyItem> totals)
    {
        foreach (var (index, view) in _highlightedCurrencyItemViews.Index())
        {
            view.Active = index < totals.Count;
            if (view.Active)
                view.Init(totals[index]);
        }
    }

    void ShowProgress(SeasonPass pass, int amount)
    {
        var progress = pass.ProgressInTier(amount);
        SetSliderVariables(progress.Current, progress.Goal, progress.Tier);
    }

    /// <summary>
    /// A scheduled feature shows its season number, so with `ahead` 1 season 4 reads as 5. Other
    /// timed features show the year in which they start, and `ahead` has no effect on them.
    /// </summary>
    void ShowSeason(int ahead)
    {
        if (_item.Feature is ActivatedFeatureSchedule)
            SetSeason(WendlowUserDataManager.GetPassSeason(_item.TypeName!) + ahead);
        else if (_item.Feature is ITimedFeature timed)
            _seasonText.Text = $"{timed.StartTime(Now).Year}";
    }

    void ShowGrouped(PassEventContentConfig pass)
    {
        // Takes the last of the groups that have a price. With no such group the chip keeps its
        // text.
        if (pass.GetTierGroupsWithPrice() is [.., var highest])
            Premium.Text = Terms.OrText(highest.GroupName);
        // A grouped pass needs all its groups unlocked for the chip, while a travel pass needs
        // just one premium track.
        PremiumStateChanger.SetState(pass.AllTierGroupsUnlocked());
        SetColors(pass.GetMainColor(), pass.GetSecondaryColor());
        // A pass without a backdrop has no picture on its banner either.
        if (pass.GetBackgroundURL() != null)
            _passImage.Init(WendlowManager.TempImageCache, pass.GetBannerURL());
        ShowTotals([.. pass.GetHighlightedItemFactories().Select(type => type.Create(pass.GetTotalRewardsForType(type.TypeName)))]);
    }
}
