/*
 * Wraps a fragment controller in a closable popup: `Open` stores the fragment and pushes this
 * controller, `InitView` hands it the popup's container, and `InternalPush` loads it and then runs
 * its actions beside the close button.
 */
namespace Wendlow;

/// Shows a part of a screen by itself, for the developer menu.
public sealed class FragmentPopupViewController : ManagedViewController<FragmentPopupViewController.Sheet>
{
    public FragmentPopupViewController() => ViewLoader = ViewLoader.Template(() => new Sheet(), destroyAfterUse: true);

    BaseContainerFragmentViewController _fragment = null!;

    public Task Open(FlowStack stack, BaseContainerFragmentViewController fragment)
    {
        // Must be set before the push, since `InitView` and `InternalPush` both read the field,
        // which is null until the first `Open`.
        _fragment = fragment;
        return stack.Push(this);
    }

    public override void InitView(Sheet view) => _fragment.SetContainer(view.Container);

    protected override async Task InternalPush(FlowStack stack, Sheet view, CancellationToken token)
    {
        await _fragment.Load(stack, token);
        await RunActions(actions =>
        {
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            _fragment.AddActions(stack, this, actions, token);
        });
    }

    public sealed class Sheet : DOTweenViewPopupAnimation
    {
        public Sheet() => Popup = new(Terms.Get("Shop/Offers")) { Children = [Container] };

        public Node2D Container { get; } = new();
        public Button CloseButton => Popup.Close;
    }
}
