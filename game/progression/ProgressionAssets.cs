namespace Wendlow;

/// What the player reaches on the way.
public sealed class ProgressionAssets(Catalogue assets, Assets all)
{
    public ExperienceLevelsViewController LevelsScreen => assets.Get<ExperienceLevelsViewController>(it => (it.Assets, it.ViewLoader) = (all, Levels()));

    public ExperienceLevelUpViewController LevelUpScreen => assets.Get<ExperienceLevelUpViewController>(it => (it.Assets, it.ViewLoader) = (all, Levels()));

    public KnowledgeLevelUpViewController KnowledgeLevelUpScreen => assets.Get<KnowledgeLevelUpViewController>();

    ViewLoader Levels() => ViewLoader.Template(() => new ExperienceLevelsView(all.Items.RowVisuals), destroyAfterUse: true);
}
