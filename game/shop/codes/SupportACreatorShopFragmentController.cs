/*
 * Ties the shop's shelf to the saved support. AddActions loads the view if needed and adds one
 * button action, which ends a running support at once or pushes the popup. Either way UpdateView
 * then redraws the shelf from CreatorSupport.
 */
namespace Wendlow;

/// Leads from the shop to the popup for a creator's code, or ends the support.
public sealed class SupportACreatorShopFragmentController : FragmentController<SupportACreatorShopView>
{
    public SupportACreatorViewController SupportViewController { get; set; } = null!;

    public override void InitView(SupportACreatorShopView view) => UpdateView(animated: false);

    public override Task Activate(CancellationToken token) => Game.NextFrame(token);

    public override Task Deactivate(CancellationToken token) => Game.NextFrame(token);

    /// <summary>
    /// The loading is not awaited, so the button's action may be added after this method has
    /// returned.
    /// </summary>
    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token) =>
        LoadAndAddAction(stack, actions, token).Forget();

    public void UpdateView(bool animated)
    {
        View.SupportActiveStateChanger.Show(animated, View);
        View.DescriptionText.Markup = CreatorSupport.IsActive ? CreatorSupport.Supporting : Terms.Get("Creators/Description");
    }

    async Task LoadAndAddAction(FlowStack stack, ForceableFlowActions actions, CancellationToken token)
    {
        if (!View.IsAlive())
            await Load(stack, token);
        actions.Add(new FlowAction(View.SupportButton.OnClickAsync, () => ToggleSupport(stack)));
    }

    async Task ToggleSupport(FlowStack stack)
    {
        if (CreatorSupport.IsActive)
            CreatorSupport.End();
        else
            await stack.Push(SupportViewController);
        // The push is awaited, so this reads the state that the popup has left behind.
        UpdateView(animated: false);
    }
}
