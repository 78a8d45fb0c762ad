/*
 * Runs the popup for the news that was handed to Init. Init has to come before the push, because
 * InitView binds the view to whatever item is stored by then. Reading and claiming go through the
 * card, which stores the marks, and only then does the popup close.
 */
namespace Wendlow;

/// Shows one piece of news until the player has read it, or taken its present.
public sealed class NewsPopupViewController : ManagedViewController<NewsPopupView>, IDependentViewController<NewsItemData>
{
    NewsItemData _newsItemData = new();

    public void Init(NewsItemData newsItemData) => _newsItemData = newsItemData;

    public override void InitView(NewsPopupView view) => view.Init(_newsItemData);

    public async Task ReadAction()
    {
        await View.NewsItemView.Read(Token);
        Close();
    }

    public async Task ClaimAction()
    {
        await View.NewsItemView.Claim(Token);
        Close();
    }

    /// Leaves without marking anything.
    public Task CustomBackAction()
    {
        Close();
        return Game.NextFrame(Game.RunToken);
    }

    public override Task InternalPush(FlowStack stack, NewsPopupView view, CancellationToken token) => RunActions(actions =>
    {
        actions.OnBack(CustomBackAction);
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, CustomBackAction);
        actions.Add(new FlowAction(view.NewsItemView.ReadButton.OnClickAsync, ReadAction));
        // Stays wired for news without a present, where it marks the news as read and claimed.
        actions.Add(new FlowAction(view.NewsItemView.ClaimButton.OnClickAsync, ClaimAction));
    });
}
