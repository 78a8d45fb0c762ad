namespace Wendlow;

/// The place of the button that opens the map. A tutorial can take the button out of it, show it large, and put it back.
public sealed class TravelButtonView : FeatureHUDItemView
{
    public const string TravelButtonTag = "TravelButton";

    const float Large = 2.6f;

    public TravelButtonView(Node2D button)
    {
        var moving = new MoveBetweenTargets { Anchor = Anchor.Center, Size = new(Sizes.Tool), Children = [button] };
        Tag = TravelButtonTag;
        Size = new(Sizes.Tool);
        Pivot = new(0.5f);
        Children = [moving];
        AppearClip = new Clip("TravelButtonAppear", 0.6f).Track(0, 0.6f, size => moving.Scale = new(size), 0, Large, Ease.OutBack);
    }

    public Clip AppearClip { get; }

    public static ViewLoader Loader() => new FindInSceneWithTagViewLoader(TravelButtonTag);
}
