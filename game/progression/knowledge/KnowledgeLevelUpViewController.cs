namespace Wendlow;

/// Celebrates that the player has come to know a city better. It goes by itself, or earlier when she wants to go on.
public sealed class KnowledgeLevelUpViewController : ManagedViewController<KnowledgeLevelUpView>
{
    CityKnowledgeConfig _levelConfig = null!;
    float _amount;
    int _animationNumber;

    public void Init(CityKnowledgeConfig levelConfig, float amount)
    {
        _levelConfig = levelConfig;
        _amount = amount;
    }

    public override void InitView(KnowledgeLevelUpView view)
    {
        view.Init(_levelConfig, _amount);
        view.CloseButton.Enabled = false;
        _animationNumber = _levelConfig.CurrentTierIndex(_amount) + 1;
    }

    public override async Task InternalPush(FlowStack stack, KnowledgeLevelUpView view, CancellationToken token)
    {
        await RunActions(actions => actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close));
        view.Sequence?.Stop();
    }

    protected override Task Show(CancellationToken token)
    {
        View.Active = true;
        View.LevelUpSequence(_animationNumber, Close);
        return base.Show(token);
    }
}
