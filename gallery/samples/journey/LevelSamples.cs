/*
 * Shows the experience levels, the level-up feast, and the knowledge of a city with its bars and
 * medals. Most samples pass a number of points to Begin, which opens the items and sets the
 * experience balance, and then initialise a view from Wallet.Economy. The balance has to be set
 * before the view is initialised. Feast and Knowledge are nodes of their own because their
 * animations can only start once they are in the scene, so they prepare audio and play from Awake
 * or Start.
 */
using Tallymar;
using Wendlow;
using Wendlow.Content;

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

    /// The tutorial explains what a level opens.
    public static Node2D Lesson()
    {
        var assets = ShopSamples.Open();
        // Both items go in before the levels screen is initialised. The door is highlighted only
        // once the node is shown, and without waiting for it to finish.
        Wallet.Economy.AddItems([assets.Items.Experience.Create(110), assets.Items.DailyStreakUnlock.Create(1)]);
        assets.Progression.LevelsScreen.Init(Wallet.Economy);
        return new OnShown(() => assets.Progression.HighlightLevelDoor.Open(new(Game.RunToken)).Forget())
        {
            Tag = ViewLoader.ScreensTag,
            Children = [new OnboardingOverlay()],
        };
    }

    /// <summary>
    /// The argument is a level counted from 1, not an index.
    /// </summary>
    public static Node2D KnowsTheCity() => new Knowledge(1);
    public static Node2D KnowsItByHeart() => new Knowledge(3);

    public static Node2D KnowledgeBars()
    {
        var knowledge = Journey.Begin(GameContent.Shipped.Cities[0]).CityKnowledgeConfig;
        var column = new Column(Gaps.L) { Justify = Align.Center, Align = Align.Center };
        foreach (var amount in new[] { 0, 800, 1700, 4000 })
        {
            // The four bars share one economy and one item, whose amount is overwritten on each
            // pass. A bar that followed later updates would end at 4000 like the last one, hence
            // the pause in callbacks before the bar is initialised.
            Wallet.Economy.UpdateItem(knowledge.Create(amount));
            Wallet.Economy.PauseItemUpdatedCallbacks(knowledge);
            column.Add(new KnowledgeTieredEconomyItemView()).Init(Wallet.Economy, knowledge);
        }
        return column;
    }

    public static Node2D AsAPage()
    {
        var items = Begin(187);
        var page = new LevelingTabView(items.Experience, items.RowVisuals);
        page.Init(Wallet.Economy);
        return page;
    }

    /// <summary>
    /// Levels are counted from 1 and rewards from 0, so level 3 is levels[2] and the upcoming one
    /// levels[3]; the list needs at least four tiers. The texts and the full bar are set by hand
    /// and don't follow from the 60 points.
    /// </summary>
    public static Node2D OnOneCard()
    {
        var items = Begin(60);
        var levels = items.Experience.GetTierRewards();
        var view = new ExperienceLevelUpView(items.RowVisuals) { BarImage = { Value = 1 }, NextLevelRequirementText = { Text = "At 100 points" } };
        view.LevelText.SetText("Level 3");
        view.RewardItemView.Init(new TierRewardCurrencyTuple(levels[2], Wallet.Economy, items.Experience, 3, 2, false));
        view.RewardItemView.Init(0);
        // Null leaves the previous place without a reward.
        view.PreviousReward.Init(null);
        view.CurrentReward.Init(levels[2]);
        view.UpcomingReward.Init(levels[3]);
        return view;
    }

    public static Node2D GoalsAndPassport()
    {
        var items = Begin(0);
        var row = new Row(Gaps.L) { Justify = Align.Center, Align = Align.Center, Children = [new PassportButton()] };
        // Builds the same goal of ten dice twice, first with its checkmark and then without.
        foreach (var taken in new[] { true, false })
            row.Add(new ProgressBarGoal(items.RowVisuals) { Checkmark = { Active = taken } }).EconomyItemQuantityViewPool.Init(items.Dice.Create(10));
        return row;
    }

    public static Node2D Faces() => new Row(Gaps.L)
    {
        Justify = Align.Center,
        Children = [.. new[] { 0, 7, 14, 560, 100_000 }.Select(points => Face(points))],
    };

    /// <summary>
    /// Begin runs first, because it sets the balance that Init then reads through the
    /// EconomyManager. Faces calls this once per number of points, so the items are opened anew for
    /// each face.
    /// </summary>
    static LevelView Face(int points)
    {
        var items = Begin(points);
        var view = new LevelView(items.CollectVisuals) { Size = new(124) };
        view.Find<ProfileIconItemView>()!.IconImage.Picture = Picture.Shipped("woman-curly-hair");
        view.Init(EconomyManager.Instance.Economy, items.Experience);
        return view;
    }

    /// <summary>
    /// The points are given twice: Begin puts them in the balance, and Init receives them as an
    /// argument. With isLevelUp the same view is set up for the feast.
    /// </summary>
    static ExperienceLevelsView Levels(int points, bool isLevelUp = false)
    {
        var items = Begin(points);
        var view = new ExperienceLevelsView(items.RowVisuals) { Face = Picture.Shipped("woman-curly-hair") };
        view.Init(Wallet.Economy, items.Experience, points, isLevelUp);
        return view;
    }

    static EconomyAssets Begin(int points)
    {
        var (items, economy) = ItemSamples.Open();
        // UpdateItem is given the whole amount, zero included, which gives a newcomer an explicit
        // balance of 0.
        economy.UpdateItem(items.Experience.Create(points));
        return items;
    }

    /// Plays the feast for one level.
    sealed class Feast(int level) : Node2D
    {
        /// <summary>
        /// Level 0 starts from 7 points and any other level from 25. The initialiser runs when the
        /// node is constructed, so the economy is already set before Awake.
        /// </summary>
        readonly ExperienceLevelsView _view = Levels(level == 0 ? 7 : 25, isLevelUp: true);

        /// <summary>
        /// Audio is made ready before the view joins the scene and fast-forwards.
        /// </summary>
        protected override void Awake()
        {
            AudioManager.Instance.Init(AudioConfigList.Shipped());
            Add(_view);
            _view.BeginFastForward();
        }

        /// <summary>
        /// Runs after Awake, when the view is already a child; the token lets Run cancel the
        /// unlocking.
        /// </summary>
        protected override void Start() => Run(token => _view.UnlockItem(level, token));
    }

    /// In play the medal comes from the bar over a question. Here it begins in the middle.
    sealed class Knowledge(int level) : Node2D
    {
        protected override void Start()
        {
            AudioManager.Instance.Init(AudioConfigList.Shipped());
            var city = Journey.Begin(GameContent.Shipped.Cities[0]);
            var view = Add(new KnowledgeLevelUpView());
            // Level 1 reads TierGoals[0] and level 3 reads TierGoals[2]; level 0 would be out of
            // range. The empty callback below means nothing follows the sequence.
            view.Init(city.CityKnowledgeConfig, city.CityKnowledgeConfig.TierGoals[level - 1]);
            view.LevelUpSequence(level, () => { });
        }
    }
}
