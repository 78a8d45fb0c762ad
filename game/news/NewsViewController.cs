/*
 * Loads the news, fills the list once for each opening and shows single entries in the popup. Init
 * and the opening of the screen may come in either order: RefreshUI shows the loading icon while
 * the data is null and builds the cards when it is there. InitView resets _initialized, the next
 * RefreshUI builds the cards, and later ones only refresh them. Claiming all and returning from
 * the popup both end in RefreshUI, because the cards do not redraw themselves.
 */
namespace Wendlow;

/// Lists the news. Which of them are listed is settled when the screen opens; afterwards only their marks change.
public sealed class NewsViewController : ManagedViewController<NewsView>
{
    /// <summary>
    /// Null until the first load is done; an empty list means that there is no news.
    /// </summary>
    List<NewsItemData>? _newsData;
    bool _initialized;

    public NewsPopupViewController NewsPopupViewController { get; set; } = null!;

    public async Task Init()
    {
        // Stored before the checks below, so it is kept for the next opening even if this call
        // stops there. It also stops without a view, since null does not match the empty list.
        _newsData = await WendlowManager.DataManager.GetNews() ?? [];
        // Meanwhile she may have closed the screen, or it has been filled.
        if (IsClosing || View?.NewsItemViewPool.GetItemViews() is not [])
            return;
        // The screen may have been refreshed while the data was null, which built no cards but set
        // the flag. Without this reset the news would never be put into the pool.
        _initialized = false;
        await RefreshUI();
    }

    public override void InitView(NewsView view)
    {
        view.Active = false;
        _initialized = false;
        view.NewsItemViewPool.Clear();
        view.ScrollRect.Position = Vector2.One;
        view.DiscordButton.Active = Addresses.Discord != "";
    }

    public Task RefreshUI()
    {
        if (View is not { } view)
            return Task.CompletedTask;
        var visible = (_newsData ?? []).FindAll(item => !WendlowUserDataManager.HasDeletedNews(item.Id));
        // News without a present counts as well, since Claim marks it too.
        view.ClaimAllButton.Enabled = visible.Exists(item => !WendlowUserDataManager.HasClaimedNews(item.Id));
        view.ClaimAllButton.Text = Terms.Get(visible.Exists(item => item.HasPresent) ? "News/ClaimAll" : "News/ReadAll");
        view.Loading.SetLoading(_newsData == null);
        view.NoNewsText.Active = _newsData != null && visible.Count == 0;
        if (_initialized)
            foreach (var entry in view.NewsItemViewPool.GetItemViews())
                entry.Refresh();
        else
            view.NewsItemViewPool.SetForEach(visible, (item, entry) => entry.Init(item));
        _initialized = true;
        return Game.NextFrame(Game.RunToken);
    }

    public void JoinCommunity() => Addresses.OpenDiscord();

    public async Task ClaimAll()
    {
        // Works on a copy, so the loop does not depend on what happens to the pool during the
        // waits. The entries are claimed one after another.
        foreach (var entry in View.NewsItemViewPool.GetItemViews().ToArray())
            await entry.Claim(Token);
        await RefreshUI();
    }

    public override async Task InternalPush(FlowStack stack, NewsView view, CancellationToken token)
    {
        await RefreshUI();
        await RunActions(actions =>
        {
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            actions.Add(new FlowAction(view.ClaimAllButton.OnClickAsync, ClaimAll));
            actions.Add(new FlowAction(view.DiscordButton.OnClickAsync, JoinCommunity));
            actions.Add<NewsItemView>(view.NewsItemViewPool.OnItemClickedAsync, Open);
        });
    }

    async Task Open(NewsItemView entry)
    {
        // Must come before the push, in which the popup binds its view to this item.
        NewsPopupViewController.Init(entry.NewsItemData);
        await NewsPopupViewController.Push(Stack, Token);
        await RefreshUI();
    }
}
