/*
 * Makes one row per tutorial: a label that reads the stored index through a delegate, and a button
 * that clears the tutorial and refreshes the tab.
 */
namespace Vistrel;

/// How far each tutorial has come. A cleared one plays again after the next start.
public sealed class OnboardingsDevMenuTab : DevMenuTabController
{
    public OnboardingsDevMenuTab() => Name = "Tutorials";

    public Onboardings Onboardings { get; set; } = new();

    public override List<DevMenuItem> CreateContent() => [.. Onboardings.AllOnboardings.Select(onboarding => Line(onboarding.Name))];

    DevMenuItem Line(string name)
    {
        var progress = new DevMenuLabelItem(() => $"{name}: {Onboardings.StoredIndex(name)}", () => DevMenuLabelItem.SmallSize);
        return new DevMenuLayoutItem(DevMenuLayoutItem.LayoutType.Horizontal, progress, new DevMenuButtonItem(Clear, "Clear"));

        void Clear()
        {
            Onboardings.ClearOnboarding(name);
            // Marking the label is enough: the unmarked row passes the refresh on to its children.
            progress.SetDirty(true);
            TabData?.Refresh();
        }
    }
}
