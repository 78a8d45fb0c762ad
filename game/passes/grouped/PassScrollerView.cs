/*
 * Fills the pass screen from the content and data that the controller hands to Init. Init copies
 * the rows and calls InitTierVisuals, which sets the progress, the light behind reached rows, the
 * group headers and the season's pictures; the controller calls it again after a claim or an
 * unlock. Opening goes on with EnableView and then LoadView, which gives the rows and the stored
 * callbacks to the list and waits a short time for the pictures. The remaining methods look up
 * cells, scroll, or refresh the states of rows on show.
 */
namespace Wendlow;

/// A grouped pass in the colours of its season: a column for each group, a row for each goal.
public sealed partial class PassScrollerView : DOTweenViewFadeAnimation
{
    /// The pass opens without a picture that takes longer.
    const double PictureSeconds = 3;

    PassEventContentConfig? _passEventContent;
    PassEventData? _passEventData;
    PassTierRowCollection? _rowCollection;
    List<PassTierRowModel> _rows = [];
    PassTierRowViewCallbacks _rowCallbacks;

    public IReadOnlyList<PassTierRowModel> Rows => _rows;

    public static SKColor Darken(SKColor color, float amount) => PassTierRowCellView.Darken(color, amount);

    public void Init(PassEventContentConfig? passEventContent, PassEventData? passEventData)
    {
        // Both are stored before the check, so after a null content the other methods find null
        // here and return early.
        _passEventContent = passEventContent;
        _passEventData = passEventData;
        if (passEventContent == null)
        {
            Log.Error("PassScrollerView: PassEventContent is null");
            return;
        }
        _rowCollection = passEventContent.GetRowCollection();
        // A list of its own with the same row models: a changed cell state is seen here, a row
        // added to the collection later is not.
        _rows = [.. _rowCollection.Rows];
        if (_rows.Count == 0)
            Log.Error("PassScrollerView: no rows available");
        else
            InitTierVisuals();
    }

    public void CountDown(IFeature? feature) => _page.CountDown(feature);

    /// Switches the view on while it is still transparent, so that the list is laid out and the pictures come before it is seen.
    public void EnableView()
    {
        Active = true;
        ContentCanvasGroup?.Alpha = 0;
    }

    public async Task LoadView(CancellationToken token = default)
    {
        Loading.SetLoading(true);
        try
        {
            TierScroller.SetData(_rows);
            TierScroller.ConfigureCallbacks(_rowCallbacks);
            RefreshAllActiveStates();

            // The pictures begin to load at the end of the frame in which they appear.
            await Game.NextFrame(token);
            var limit = Game.RealTime + PictureSeconds;
            // A picture without an address is inactive and counts as loaded, so a pass with no
            // pictures does not wait. After the limit the view goes on, even if a picture is still
            // loading.
            await Game.Until(() => Game.RealTime >= limit || !IsLoading(_loadableBackgroundImage) && !IsLoading(_loadableForegroundImage), token);
        }
        finally
        {
            // Also runs when the token cancels the wait, so the icon does not keep turning.
            Loading.SetLoading(false);
        }
    }

    public void ConfigureRowCallbacks(PassTierRowViewCallbacks callbacks)
    {
        // Kept as well as passed on, because LoadView configures the list again after giving it
        // its rows.
        _rowCallbacks = callbacks;
        TierScroller.ConfigureCallbacks(callbacks);
    }

    public void InitTierVisuals()
    {
        // Needs tiers and data; without either, the headers and pictures below are left as they
        // were too.
        if (_passEventContent is not { TiersAmount: > 0 } pass || _passEventData is not { Amount: var amount })
            return;
        var current = pass.GetCurrentTier(amount);
        var goal = pass.GetTierCumulativeGoal(pass.GetNextTierIndex(amount));
        // The amount may run past the last goal, so it is capped to keep the progress within the
        // pass.
        _page.ShowProgress(Math.Min(amount, pass.MaxAmount()), goal);
        _page.NextDisc.Text = goal.ToString();

        // The tier is an index, so tier 2 means three reached rows. The clamp allows for -1, which
        // gives none, and for more tiers than rows.
        var reached = Math.Clamp(current + 1, 0, _rows.Count);
        // Each reached row adds its height and one gap; taking off half a gap ends the light
        // midway between the last reached row and the next. Rim makes up for its start above the
        // first row.
        UnlockedArea.Height = reached == 0 ? 0 : Rim + (TierScroller.RowHeight + TierScroller.Gap) * reached - TierScroller.Gap / 2;
        _page.Icon.Picture = _visualsHandle.GetVisualConfig(pass)?.Icon;
        InitGroupHeaders();
        InitPassGraphics();
    }

    public void InitGroupHeaders()
    {
        if (_passEventContent is not { } pass || _rows.Count == 0)
            return;
        List<TierGroupHeaderItemModel> strip = [];
        foreach (var (i, group) in pass.PassTierGroups.Index())
        {
            // The same shade as the cells below, so that header and column match.
            var color = Darken(pass.GetSecondaryColor(), i == 0 ? PassTierRowCellView.FirstGroupShade : 0);
            strip.Add(StripItem(Header, Terms.OrText(group?.GroupName ?? ""), color));
            // Spacers stand only between headers: three groups give header, spacer, header,
            // spacer, header.
            if (i < pass.PassTierGroups.Count - 1)
                strip.Add(StripItem(Spacer, "", color));
        }
        // The rows use the same padding for this number of groups, which keeps the headers above
        // their columns.
        _strip.Padding = PassTierRowCellView.ColumnPadding(pass.PassTierGroups.Count);
        _tierGroupHeaderPool.GetItemViews(strip);
    }

    public void InitPassGraphics()
    {
        if (_passEventContent is not { } pass)
            return;
        var title = pass.GetGraphics().Title;
        // The title of the graphics comes first, then the first name in the pass's visuals, then
        // an empty text.
        _page.Ribbon.Text = Terms.OrText(string.IsNullOrEmpty(title) ? _passVisualsHandle.GetVisualConfig(pass)?.GetName(0) ?? "" : title);
        Load(_loadableBackgroundImage, pass.GetBackgroundURL());
        Load(_loadableForegroundImage, pass.GetForegroundURL());
        _stripGround.Color = pass.GetMainColor();
        // Made opaque, whatever alpha the season's colour has.
        _page.NextDisc.Tone = pass.GetSecondaryColor().WithAlpha(byte.MaxValue);
        _page.ProgressBar.Tone = pass.GetUniqueColor();
        UnlockedArea.Color = pass.GetUniqueColor().Pale(0.35f).Fade(0.9f);
    }

    public void UpdateGroupStates(PassTierCell? cell)
    {
        if (cell == null)
            return;
        // Only a cell that is on show has a view to animate. For one that has been scrolled away,
        // the rows on show are refreshed instead.
        if (TierScroller.GetActiveItemView(cell) is { } view)
            view.SetStateAnimated(cell.State, 0).Forget();
        else
            RefreshAllActiveStates();
    }

    public void RefreshAllActiveStates() => TierScroller.RefreshActiveStates();

    public PassTierCell? GetVariantByTierIndex(int tierIndex) =>
        _rowCollection != null && _rowCollection.TryGetCellByProgressIndex(tierIndex, out var cell) ? cell : null;

    public PassTierCell? GetVariantById(string variantId) => _rowCollection != null && _rowCollection.TryGetCellById(variantId, out var cell) ? cell : null;

    public Task ScrollTo(int tierIndex, float time) =>
        _passEventContent == null ? Task.CompletedTask : TierScroller.JumpTo(_passEventContent.GetTierRowIndex(tierIndex), seconds: time, ease: Ease.InOutQuad);

    /// `delay` is in seconds.
    public async Task PlayPurchaseFirework(float delay)
    {
        await Game.Seconds(delay);
        // The view may have been closed during the delay.
        if (Shown)
            _fireworks.Play();
    }

    public Task CelebrationExplosion(PassTierType type) => Scene.First<CompletedExplosions>()?.PlayConfetti(withFanfare: true) ?? Task.CompletedTask;

    /// Rows that were reached meanwhile get no show of their own: the light behind them says enough.
    public void PlayUnlockAnimation(int latestTierUnlock, int currentTier)
    {
    }

    static bool IsLoading(LoadableImage image) => image.Active && image.LoadingStateChanger!.CurrentState;

    static void Load(LoadableImage image, string? address)
    {
        // Without an address the image is switched off and keeps its old path, and IsLoading then
        // reports false for it.
        image.Active = !string.IsNullOrWhiteSpace(address);
        if (image.Active)
            image.SetImagePath(address);
    }

    static TierGroupHeaderItemModel StripItem(string typeName, string name, SKColor color)
    {
        var item = new TierGroupHeaderItemModel();
        item.Init(typeName, name, color);
        return item;
    }
}
