namespace Vistrel;

/// Shows a picture that has to be fetched, and holds it as long as it is shown. Answers that come too late are dropped.
public abstract class LoadedImage : Image
{
    readonly Newest _loads = new();
    string? _wanted, _held;
    bool _toldWhileHidden;

    /// "On" while the picture is on its way.
    public BoolStateChanger? LoadingStateChanger { get; set; }

    /// Stands in for a picture that is not there yet or never comes.
    public Picture? Fallback { get; set; }

    bool ShowsWanted => _held != null && Picture is { Alive: true } && Picture != Fallback;

    /// True from the moment in which the picture was asked for.
    public bool IsImageLoaded() => _held != null;

    public void SetLoading(bool loading) => LoadingStateChanger?.SetState(loading);

    protected abstract Picture? Find(string? reference);
    protected abstract Task<Picture?> Hold(string reference);
    protected abstract void Release(string reference);

    protected void Want(string? reference)
    {
        if (reference == _wanted && ShowsWanted)
            return;
        Leave();
        _wanted = reference;
        _toldWhileHidden = !Shown;
        if (Shown)
            Load().Forget();
    }

    /// Puts the picture, its stand-in or nothing into the frame.
    private protected virtual void Present(Picture? picture) => Picture = picture;

    protected override void Appeared()
    {
        if (ShowsWanted)
            return;
        Leave();
        (_toldWhileHidden || Find(_wanted) != null ? Load() : LoadSoon()).Forget();
    }

    protected override void Disappeared()
    {
        _toldWhileHidden = false;
        Leave();
    }

    /// Waits for the end of the frame: some lists show a reused row before they tell it what to show.
    async Task LoadSoon()
    {
        var wanted = _loads.Begin(this);
        await Game.NextFrame(Game.RunToken, Phase.EndOfFrame);
        if (wanted())
            await Load();
    }

    async Task Load()
    {
        var wanted = _loads.Begin(this);
        _held = string.IsNullOrEmpty(_wanted) ? null : _wanted;
        var load = _held == null ? Task.FromResult<Picture?>(null) : Hold(_held);
        if (!load.IsCompleted)
        {
            Present(Fallback);
            SetLoading(true);
        }
        var picture = await load;
        if (!wanted())
            return;
        Present(picture ?? Fallback);
        LoadingStateChanger?.SetStateAnimated(false, this);
    }

    private protected void Leave()
    {
        _loads.Begin(this);
        if (_held != null)
            Release(_held);
        _held = null;
    }
}
