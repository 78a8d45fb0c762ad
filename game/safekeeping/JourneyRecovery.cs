using System.Globalization;

namespace Wendlow;

/// At the start, once the service has said who plays: tells her what damage has cost her, and offers a journey that this machine has forgotten.
public sealed class JourneyRecovery(ConfirmViewController dialog)
{
    /// `loadPlayer` asks the service anew who plays here.
    public async Task Run(FlowStack stack, Func<Task> loadPlayer)
    {
        var report = await Send(Question());
        if (report?.Earlier is { } earlier && await Offer(stack, earlier))
        {
            await Send(OlvixApi.BuildCustomRequest<Report>(new { earlier.PlayerKey }, "recovery-resume"));
            await loadPlayer();
            report = await Send(Question());
        }
        if (report?.Loss is not { } loss)
            return;
        // A player who has just turned the earlier journey down is not told that it is lost.
        if (report.Earlier == null)
            await Tell(stack, loss);
        await Send(OlvixApi.BuildSimpleRequest<Report>("recovery-read"));
    }

    /// `copied` is in Unix seconds; none when there was no copy.
    public static void InitLoss(ConfirmViewController dialog, long? copied) => dialog.Init(
        Terms.Get(copied == null ? "Recovery/LostTitle" : "Recovery/RestoredTitle"),
        copied is { } time ? Terms.Format("Recovery/Restored", Day(time)) : Terms.Get("Recovery/Lost"), Terms.Get("Recovery/Read"), showCancelButton: false);

    public static void InitFlaw(ConfirmViewController dialog) =>
        dialog.Init(Terms.Get("Recovery/FlawedTitle"), Terms.Get("Recovery/Flawed"), Terms.Get("Recovery/Read"), showCancelButton: false);

    public static void InitOffer(ConfirmViewController dialog, string name, long lastStart) => dialog.Init(Terms.Get("Recovery/FoundTitle"),
        Terms.Format("Recovery/Found", Label.Escape(name), Day(lastStart)), Terms.Get("Recovery/Resume"), Terms.Get("Recovery/Decline"));

    static string Day(long seconds) =>
        DateTimeOffset.FromUnixTimeSeconds(seconds).ToLocalTime().ToString(Terms.Get("Date/Long"), CultureInfo.GetCultureInfo(Terms.Language));

    static Request<Report> Question()
    {
        var request = Request<Report>.BuildBaseRequest("recovery");
        request.Method = "GET";
        return request;
    }

    static async Task<Report?> Send(Request<Report> request)
    {
        request.DataKey = OlvixApi.InstallationID;
        request.Insist = true;
        var reply = await OlvixApi.SendRequest(request);
        return reply.Success ? reply.Data : throw new ServiceException($"The service refuses {request.Url}.", reply.Code);
    }

    Task Tell(FlowStack stack, Loss loss)
    {
        if (loss.Flawed)
        {
            Log.Warning("The journey is damaged and has no copy. It goes on as it is.");
            InitFlaw(dialog);
        }
        else
        {
            Log.Warning(loss.Copied is { } time ? $"The journey goes on from its copy of {Day(time)}." : "The journey is lost, and a new one begins.");
            InitLoss(dialog, loss.Copied);
        }
        return stack.Push(dialog);
    }

    /// A journey is not given up by one slip of the hand.
    async Task<bool> Offer(FlowStack stack, EarlierJourney earlier)
    {
        Log.Warning("The preferences do not say who plays here, but the service knows a journey of this machine.");
        while (true)
        {
            InitOffer(dialog, earlier.Username, earlier.LastStart);
            if (await stack.Push(dialog))
                return true;
            dialog.Init(Terms.Get("Recovery/DeclineTitle"), Terms.Format("Recovery/DeclineQuestion", Label.Escape(earlier.Username)),
                Terms.Get("Recovery/DeclineNo"), Terms.Get("Recovery/DeclineYes"));
            if (await dialog.ConfirmRisk(stack))
                return false;
            await Game.NextFrame(Game.RunToken);
        }
    }

    sealed record Report(Loss? Loss, EarlierJourney? Earlier);

    sealed record Loss(long? Copied, bool Flawed);

    sealed record EarlierJourney(string PlayerKey, string Username, long LastStart);
}
