/*
 * Holds two lists of banners in one scroll view and shows one of them at a time.
 * SetActivePassesState changes all that depends on the tab: the visible column, the marked tab and
 * the text for an empty list. Both pools have to be filled before it is called, because it counts
 * the banners at that moment.
 */
namespace Wendlow;

/// The passes that run, and on a second tab those that are to come.
public sealed class PassesView : DOTweenViewPopupAnimation
{
    readonly Tabs _tabs = new(Terms.Get("Passes/Active"), Terms.Get("Passes/Upcoming"));
    readonly Label _none = new() { Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center };
    readonly BoolStateChanger _activePassesStateChanger;

    public PassesView()
    {
        var active = new Column(0);
        var upcoming = new Column(0);
        // Room for two banners, 2 * 360 = 720. Further ones are reached by scrolling.
        var lists = new ScrollView { Height = 2 * PassBannerItemView.BannerHeight, Content = new Column(0) { Children = [active, upcoming] } };
        PassItemViewPool = new(active);
        UpcomingPassItemViewPool = new(upcoming);
        // The two switchers run opposite ways, so one state shows one column and hides the other.
        _activePassesStateChanger = new(
            new SetEnabledStateSwitcher(active, false, true) { Duration = 0 },
            new SetEnabledStateSwitcher(upcoming, true, false) { Duration = 0 });
        Popup = new(Terms.Get("Passes/Title")) { Children = [_tabs, new Node2D { Height = lists.Height, Children = [lists, _none] }] };
    }

    public Button CloseButton => Popup.Close;
    public Button ActivePassesButton => _tabs.ButtonForTab(0);
    public Button UpcomingPassesButton => _tabs.ButtonForTab(1);
    public ClickableMultiTypeItemViewPool<PassBannerItemView, FeatureContentTuple> PassItemViewPool { get; }
    public ClickableMultiTypeItemViewPool<PassBannerItemView, FeatureContentTuple> UpcomingPassItemViewPool { get; }

    public void SetActivePassesState(bool isActive)
    {
        _activePassesStateChanger.SetState(isActive);
        _tabs.Chosen = isActive ? 0 : 1;
        // Only the pool of the chosen tab counts here, so the text can show on one tab and not on
        // the other.
        _none.Active = (isActive ? PassItemViewPool : UpcomingPassItemViewPool).GetItemViews().Count == 0;
        _none.Text = Terms.Get(isActive ? "Passes/NoneActive" : "Passes/NoneUpcoming");
    }
}
