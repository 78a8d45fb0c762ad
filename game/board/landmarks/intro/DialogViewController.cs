namespace Wendlow;

/// What the guide tells at the first visit of a landmark.
public sealed class DialogViewController : ManagedViewController<DialogView>
{
    IReadOnlyList<string> _dialogueLines = [];
    Picture? _figure;
    string _landmarkName = "";

    public DialogViewController() => ViewLoader = ViewLoader.Template(() => new DialogView(), destroyAfterUse: true);

    /// Where the landmarks' names and figures are found.
    public ItemVisualsHandle CityIconVisuals { get; set; } = null!;

    /// Fails when there is too little to tell, before anything is shown.
    public void Init(IReadOnlyList<string> dialogueLines, IItemFactory landmarkItem)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(dialogueLines.Count, DialogView.Facts);
        var look = CityIconVisuals.LookOf(landmarkItem);
        _dialogueLines = dialogueLines;
        _figure = look?.Icon;
        _landmarkName = look?.GetName(0) ?? "";
    }

    public override void InitView(DialogView view) => view.Init(_dialogueLines, _landmarkName, _figure);

    public override Task InternalPush(FlowStack stack, DialogView view, CancellationToken token) => RunActions(actions =>
        actions.Add(new FlowAction(view.ContinueButton.LongPress.OnPointerDownAsync, async () =>
        {
            if (await view.Continue(token))
                Close();
        })));
}
