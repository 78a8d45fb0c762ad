using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// What is said when the journey is in danger.
static class SafekeepingSamples
{
    const long SomeDay = 1758715200;

    public static Node2D NotSaved()
    {
        var notice = new UnsavedNotice();
        notice.Init(Trouble.Of(StorageFault.NotWritable));
        return new Node2D { Children = [notice] };
    }

    public static Node2D QuitUnsaved() => Dialog(it => SaveWatch.InitQuestion(it, Trouble.Of(StorageFault.DiskFull)));

    public static Node2D GoesOnElsewhere() => Dialog(SaveWatch.InitMoved);

    public static Node2D Restored() => Dialog(it => JourneyRecovery.InitLoss(it, SomeDay));

    public static Node2D Lost() => Dialog(it => JourneyRecovery.InitLoss(it, null));

    public static Node2D Flawed() => Dialog(JourneyRecovery.InitFlaw);

    public static Node2D Found() => Dialog(it => JourneyRecovery.InitOffer(it, "Maximiliane <b>Wanderlust", SomeDay));

    static ConfirmView Dialog(Action<ConfirmViewController> init)
    {
        var dialog = new ConfirmViewController();
        var view = new ConfirmView();
        init(dialog);
        dialog.InitView(view);
        return view;
    }
}
