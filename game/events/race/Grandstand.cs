/*
 * Builds the whole scene in its constructor: first the figures of the crowd, then one step with a
 * gift for each reward. The index of a reward is its place, which sets the position, height and
 * colour of its step. Gifts are collected in that same order, so an index into them is a place
 * too.
 */
namespace Wendlow;

/// The crowd at the finish, and in its middle the steps on which the prizes wait.
sealed class Grandstand : EventScenery
{
    const float StepWidth = 176, TopStep = 92, StepDown = 12;

    static readonly (string Picture, float Across)[] Crowd =
        [("woman-raising-hand-medium", 0.07f), ("camera", 0.15f), ("man-raising-hand-dark", 0.93f), ("camera", 0.85f)];

    public Grandstand(IReadOnlyList<BundleItem> rewards, ItemVisualsHandle visuals) : base(Hues.Event.Pale(0.35f), groundHeight: 56)
    {
        Sky = Hues.Event.Pale(0.7f);
        foreach (var (picture, across) in Crowd)
        {
            // The picture's name decides size and flash, so it must match the entries of the table
            // above.
            var takesPictures = picture == "camera";
            var figure = Put(picture, across, takesPictures ? 24 : 50, takesPictures ? 76 : 116);
            if (takesPictures)
                figure.Add(new CameraFlash { FlashVisual = Flash() });
        }
        foreach (var (place, reward) in rewards.Index())
            AddStep(place, reward, visuals);
    }

    /// The winner's first.
    public List<GiftItemView> Gifts { get; } = [];

    static Image Flash() => new(Picture.Shipped("sparkles")) { Anchor = Anchor.Center, Size = new(130), DieCut = true, Solid = false, Active = false };

    /// The winner stands in the middle, the others to her left and right in turn.
    void AddStep(int place, BundleItem reward, ItemVisualsHandle visuals)
    {
        // Whole-number division pairs the places: 0 gives 0, 1 gives one step left, 2 one step
        // right, 3 two steps left.
        var across = (place + 1) / 2 * (place % 2 == 1 ? -1 : 1) * (StepWidth + Gaps.XS);
        // Heights are 92, 80 and 68; later places stay at 68.
        var height = TopStep - Math.Min(place, 2) * StepDown;
        var tone = place switch { 0 => Hues.Gold, 1 => Hues.Common, _ => Hues.Play };
        Add(new Chip { Text = $"{place + 1}", Tone = tone, Anchor = Anchor.Bottom, Offset = new(across, Gaps.XS), Size = new(StepWidth, height - Gaps.XS) });
        var gift = Add(new GiftItemView { Anchor = Anchor.Bottom, Offset = new(across, height + Gaps.XS / 2) });
        new EconomyItemQuantityViewPool(gift.Add(new Row()), () => ItemTemplates.Reward(visuals)).Init(reward.ChildItems);
        Gifts.Add(gift);
    }
}
