/*
 * Shows a player's level for chosen points, the feast when a level is reached, and the medals for
 * knowing a city. Begin opens an economy through ItemSamples.Open and books the points, and Levels
 * and Face build their views on it. Feast and Knowledge are nodes of their own, because their
 * views play only after Start, and both set up the audio before that.
 */
using Tallymar;
using Wendlow;
using Wendlow.Content;
using Row = Engine.Row;

namespace Gallery.Samples;

/// The player's way up.
static class LevelSamples
{
    public static Node2D Newcomer() => Levels(0);
    public static Node2D OnTheWay() => Levels(187);
    public static Node2D AtTheTop() => Levels(100_000);

    /// A tile opens, and there are dice to take along.
    public static Node2D SomethingOpens() => new Feast(1);
    public static Node2D OnlyCash() => new Feast(0);

    public static Node2D KnowsTheCity() => new Knowledge(1);
    public static Node2D KnowsItByHeart() => new Knowledge(3);

    /// <summary>
    /// The faces are made one after another, and each opens its own economy. Face reads the shared
    /// instance right after its own Begin, before the next face replaces it.
    /// </summary>
    public static Node2D Faces() => new Row(Gaps.L)
    {
        Justify = Align.Center,
        Children = [.. new[] { 0, 7, 14, 560, 100_000 }.Select(points => Face(points))],
    };

    static LevelView Face(int points)
    {
        var items = Begin(points);
        var view = new LevelView(items.CollectVisuals) { Size = new(124) };
        view.Find<ProfileIconItemView>()!.IconImage.Picture = Picture.Shipped("woman-curly-hair");
        view.Init(EconomyManager.Instance.Economy, items.Experience);
        return view;
    }

    /// <summary>
    /// The level comes from TiersReached, so it follows the points and cannot be chosen apart from
    /// them.
    /// </summary>
    static ExperienceLevelsView Levels(int points, bool isLevelUp = false)
    {
        var items = Begin(points);
        var view = new ExperienceLevelsView(items.RowVisuals) { Face = Picture.Shipped("woman-curly-hair") };
        view.Init(items.Experience, points, items.Experience.TiersReached(points), isLevelUp);
        return view;
    }

    static EconomyAssets Begin(int points)
    {
        var (items, economy) = ItemSamples.Open();
        economy.UpdateItem(items.Experience.Create(points));
        return items;
    }

    /// Plays the feast for one level.
    sealed class Feast(int level) : Node2D
    {
        /// <summary>
        /// Level 0 starts from 7 points and any other from 25.
        /// </summary>
        readonly ExperienceLevelsView _view = Levels(level == 0 ? 7 : 25, isLevelUp: true);

        protected override void Awake()
        {
            AudioManager.Instance.Init(AudioConfigList.Shipped());
            Add(_view);
        }

        protected override void Start() => Run(async token =>
        {
            // Disposed only when UnlockItem has ended, so the rewards outlive the whole animation.
            using var rewards = new PaidRewards([], "");
            await _view.UnlockItem(level, rewards, token);
        });
    }

    /// The medal comes from where the bar of the question stands.
    sealed class Knowledge(int level) : Node2D
    {
        protected override void Start()
        {
            AudioManager.Instance.Init(AudioConfigList.Shipped());
            var city = Journey.Begin(GameContent.Shipped.Cities[0]);
            var view = Add(new KnowledgeLevelUpView());
            view.Init(city, level);
            view.PlayLevelUp(new(0, 8, 0), () => { });
        }
    }
}
