namespace Wendlow;

/// Celebrates that the player has come to know a city better. It goes by itself, or earlier when she wants to go on.
public sealed class KnowledgeLevelUpViewController : ManagedViewController<KnowledgeLevelUpView>
{
    CityConfig _city = null!;
    int _level;
    Vector3 _from;

    public KnowledgeLevelUpViewController() => ViewLoader = ViewLoader.Template(() => new KnowledgeLevelUpView(), destroyAfterUse: true);

    /// `level` is the new one, 1 to 3; `from` is where the player saw her knowledge grow.
    public void Init(CityConfig city, int level, Vector3 from)
    {
        _city = city;
        _level = level;
        _from = from;
    }

    public override void InitView(KnowledgeLevelUpView view) => view.Init(_city, _level);

    protected override async Task InternalPush(FlowStack stack, KnowledgeLevelUpView view, CancellationToken token)
    {
        var gained = new KnowledgePayload { CityName = _city.CityName, KnowledgeLevel = _level };
        WendlowManager.AddTeamLogEntry(TeamLogEntryData.LogEntryType.CityKnowledgeGained, gained).Forget();
        view.PlayLevelUp(_from, Close);
        await RunActions(actions => actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close));
        view.StopLevelUp();
    }
}
