namespace Wendlow;

/// The passes that run, as banners that turn by themselves.
public sealed class PassesHUDView : AnimationView
{
    public PassesHUDView(ItemVisualsHandle passItemViewVisuals)
    {
        Children = [Strip, LoadingContent];
        PassItemCells = new(Strip.Content, passItemViewVisuals);
    }

    public BannerStrip Strip { get; } = new() { SecondsBeforeTurn = 2.5f, SecondsAfterTurn = 1.5f, DotsTurnPages = false, Pager = { Least = 900 } };

    /// For hosts that let the banners wait. In the shop they are there at once.
    public Node LoadingContent { get; } = new LoadingIcon { Free = true };

    public ClickableMultiTypeItemViewPool<PassBannerItemView, FeatureContentTuple> PassItemCells { get; }
    public Action? OnDisableAction { get; set; }

    public void Init(IEnumerable<FeatureContentTuple>? activePasses)
    {
        // The strip clears unused banners away, so the pool may keep none.
        PassItemCells.HardClear();
        var banners = PassItemCells.GetItemViews(activePasses ?? []).Count;
        Height = PassBannerItemView.BannerHeight + (banners > 1 ? Strip.Pagination.Height + Gaps.XS : 0);
        Strip.AwaitContent();
    }

    public void PrepareCarouselAfterContent() => Strip.PrepareCarouselAfterContent();

    public void ShowCarousel(bool state) => Strip.ShowCarousel(state);

    public void UpdateCarousel(bool reset) => Strip.UpdateCarousel(reset);

    public void UpdatePagination() => Strip.UpdatePagination();

    protected override void Disappeared() => OnDisableAction?.Invoke();
}
