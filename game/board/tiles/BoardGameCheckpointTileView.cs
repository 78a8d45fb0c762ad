namespace Wendlow;

/// A stepping stone from which a run to the landmark may begin again. Its pennant turns green when the player has got so far.
public sealed class BoardGameCheckpointTileView : BoardGameTileView
{
    readonly Node3D _checkpointInactive, _checkpointActive;
    readonly Clip _activateAnimation;

    internal BoardGameCheckpointTileView(TileBodies bodies) : base(bodies, BoardGameTileType.LandmarkCheckpoint)
    {
        var beside = new Vector3(0.25f, BoardPlan.Lawn - 0.1f, 0.1f);
        _checkpointInactive = AddMarker(bodies.Pennant, Hues.Paper, beside);
        _checkpointActive = AddMarker(bodies.Pennant, Hues.Go, beside);
        _activateAnimation = Growing("CheckpointActivate", _checkpointActive, 0, 1);
    }

    public bool CheckpointEnabled { get; private set; }

    public void SetCheckpointEnabled(bool enabled)
    {
        _checkpointInactive.Scale = Vector3.One;
        _checkpointActive.Scale = Vector3.One;
        _checkpointInactive.Active = !enabled;
        _checkpointActive.Active = enabled;
        CheckpointEnabled = enabled;
    }

    public void AnimateActivate() => this.Play(_activateAnimation);

    protected override void OnFlipped(bool animated)
    {
        SetCheckpointEnabled(Flipped);
        if (Flipped && animated)
            AnimateActivate();
    }
}
