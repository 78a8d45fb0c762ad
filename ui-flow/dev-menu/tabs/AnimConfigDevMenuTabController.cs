using LayoutType = Vistrel.DevMenuLayoutItem.LayoutType;

namespace Vistrel;

/// The place for settings of animations. None can be tuned so far, so the tab has no rows and only brings its foldout.
public sealed class AnimConfigDevMenuTabController : DevMenuTabController
{
    public AnimConfigDevMenuTabController() => Name = "Animations";

    public Func<Node> FoldoutPrefab { get; set; } = () => new DevMenuLayoutItemView(LayoutType.Foldout);

    public void Init(IReadOnlyList<object> animConfigs) { }

    public override List<DevMenuItem> CreateContent() => [];

    public override Dictionary<string, Func<Node>> GetPrefabs() => new() { [nameof(DevMenuLayoutItem) + nameof(LayoutType.Foldout)] = FoldoutPrefab };
}

/// Empty, since no animation can be tuned so far.
public sealed class AnimConfig;
