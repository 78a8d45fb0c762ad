namespace Wendlow;

/// A stepping stone with a question about the landmark. Answered, it gets a collar of gold; the last one gets a pennant too.
public sealed class BoardGameLandmarkQuestionTileView : BoardGameTileView
{
    readonly Node3D _finishedMesh, _checkpointActive;
    readonly Clip _activate, _inactivate;

    internal BoardGameLandmarkQuestionTileView(TileBodies bodies, BoardGameTileType kind) : base(bodies, kind)
    {
        _finishedMesh = AddMarker(bodies.Collar, SKColors.White);
        _checkpointActive = kind == BoardGameTileType.LandmarkFinalQuestion ? AddMarker(bodies.Pennant, Hues.Gold, new(0.25f, BoardPlan.Lawn, 0.1f)) : new();
        _activate = Growing("LandmarkQuestionActivate", _finishedMesh, 0, 1).Call(0.01f, () => ShowFinished(true));
        _inactivate = Growing("LandmarkQuestionInactivate", _finishedMesh, 1, 0).Call(0.4f, () => ShowFinished(false));
    }

    public bool Answered { get; set; }

    public bool LooksFinished => _finishedMesh.Active;

    public void SetCheckpointEnabled(bool enabled)
    {
        this.StopClip();
        _finishedMesh.Scale = Vector3.One;
        ShowFinished(enabled);
    }

    /// Plays the change to the other look: from open to finished, or back.
    public void AnimateIfAnswered()
    {
        if (Answered)
            this.Play(_finishedMesh.Shown ? _inactivate : _activate);
    }

    protected override void OnFlipped(bool animated)
    {
        if (animated)
        {
            // The change begins at the other look, even if an earlier change to that one has not ended yet.
            SetCheckpointEnabled(!Flipped);
            // The way back to the open look is played, too.
            Answered = true;
            AnimateIfAnswered();
        }
        else
            SetCheckpointEnabled(Flipped);
        Answered = Flipped;
    }

    void ShowFinished(bool finished)
    {
        _finishedMesh.Active = finished;
        _checkpointActive.Active = finished;
    }
}
