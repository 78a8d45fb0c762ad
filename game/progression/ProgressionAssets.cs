namespace Wendlow;

partial class Assets
{
    public ProgressionAssets Progression => field ??= new(_all, this);
}

/// What the player reaches on the way.
public sealed class ProgressionAssets(Catalogue assets, Assets all)
{
    public ExperienceLevelsViewController LevelsScreen => assets.Get<ExperienceLevelsViewController>(it =>
    {
        it.Assets = all;
        it.ViewLoader = Levels();
    });

    public ExperienceLevelUpViewController LevelUpScreen => assets.Get<ExperienceLevelUpViewController>(it =>
    {
        it.Assets = all;
        it.ViewLoader = Levels();
    });

    public KnowledgeLevelUpViewController KnowledgeLevelUpScreen => assets.Get<KnowledgeLevelUpViewController>();

    ViewLoader Levels() => ViewLoader.Template(() => new ExperienceLevelsView(all.Items.RowVisuals), destroyAfterUse: true);
}
