using System.Text.RegularExpressions;

namespace Wendlow;

/// The client of the newsletter. It knows how far the player has come, and gives nothing itself.
public sealed partial class NewsletterManager
{
    const string Wish = "newsletter";

    readonly Claims _claims = new();
    Func<bool>? _getClaimedDelegate;
    Action<bool>? _setClaimedDelegate;
    Func<string?>? _getKolvanePlayerId;
    ContentBackend _contentBackend = null!;

    public string ApiHost { get; init; } = "";
    public string Game { get; private set; } = "";

    /// The service has been asked at the start. Once the present has been taken it is not, and this stays false.
    public bool IsInitialized { get; private set; }

    public bool IsConfirmed { get; private set; }
    public bool IsSignedUp { get; private set; }

    public bool IsClaimed
    {
        get => _getClaimedDelegate?.Invoke() ?? false;
        set
        {
            if (value != IsClaimed)
                _setClaimedDelegate?.Invoke(value);
        }
    }

    [GeneratedRegex(@"^[^@\s]+@[^@\s]+\.[^@\s]+\z", RegexOptions.IgnoreCase)]
    private static partial Regex MailAddress { get; }

    public static bool IsValidEmail(string? email) => !string.IsNullOrWhiteSpace(email) && MailAddress.IsMatch(email);

    public async Task Init(string game, Func<string?> getKolvanePlayerId, Func<bool>? getClaimedDelegate, Action<bool>? setClaimedDelegate)
    {
        Game = game;
        _getKolvanePlayerId = getKolvanePlayerId;
        _getClaimedDelegate = getClaimedDelegate;
        _setClaimedDelegate = setClaimedDelegate;
        _contentBackend = new(ApiHost, timeout: 15, encryptionEnabled: true);
        if (IsClaimed)
        {
            Note(confirmed: true, signedUp: true);
            return;
        }
        await IsNewsletterClaimed();
        IsInitialized = true;
    }

    public Dictionary<string, string> GetDefaultParams() => new() { ["i"] = _getKolvanePlayerId?.Invoke() ?? "", ["game"] = Game };

    /// Asks the service how things stand. Without an answer all stays as it was.
    public async Task<(NewsletterConfirmState State, NewsletterConfirmedData? Data)> IsNewsletterClaimed()
    {
        if (await _contentBackend.SendPostRequest<NewsletterConfirmedData>("is_confirmed.php", GetDefaultParams()) is not { } reply)
            return (NewsletterConfirmState.Error, null);
        var state = (NewsletterConfirmState)reply.Code;
        var confirmed = state == NewsletterConfirmState.Confirmed;
        var data = reply.Success ? reply.Data : null;
        // An open claim may count there, but has not been paid here.
        if (data != null && state != NewsletterConfirmState.Error && !Claims.IsOpen(Wish))
            IsClaimed = confirmed && data.Claimed;
        Note(confirmed, signedUp: IsClaimed || confirmed || state == NewsletterConfirmState.NotConfirmed);
        return (state, data);
    }

    public async Task<NewsletterSignupState> NewsletterSignup(string email)
    {
        if (await _contentBackend.SendPostRequest<NewsletterConfirmedData>("signup.php", With("e", email)) is not { } reply)
            return NewsletterSignupState.Error;
        var state = (NewsletterSignupState)reply.Code;
        Note(state == NewsletterSignupState.Confirmed, signedUp: state is NewsletterSignupState.Confirmed or NewsletterSignupState.PendingConfirmation);
        if (IsSignedUp)
            await IsNewsletterClaimed();
        return state;
    }

    /// `pay` gives the reward, if it is hers. True when it has been given now.
    public async Task<bool> ClaimNewsletter(Action pay)
    {
        if (IsClaimed)
            return false;
        await _claims.Ask(Wish, number => _contentBackend.SendPostRequest<int?>("claim.php", With("claim", number)), reply =>
        {
            var isHers = reply is { Success: true, Code: 0 };
            if (isHers)
                pay();
            IsClaimed = isHers;
        });
        // Only who has confirmed gets here. If the claim was refused, she can try again.
        Note(confirmed: true, signedUp: true);
        return IsClaimed;
    }

    /// Forgets everything here in any case. True when the service has forgotten the sign-up, too. It never gives the present twice.
    public async Task<bool> Reset()
    {
        var reply = await _contentBackend.SendPostRequest<NewsletterConfirmedData>("reset.php", GetDefaultParams());
        IsClaimed = false;
        Note(confirmed: false, signedUp: false);
        return reply is { Success: true, Code: 0 };
    }

    Dictionary<string, string> With(string field, string value) => new(GetDefaultParams()) { [field] = value };

    void Note(bool confirmed, bool signedUp)
    {
        IsConfirmed = confirmed;
        IsSignedUp = signedUp;
    }
}

public sealed record NewsletterConfirmedData(bool Confirmed, bool Claimed);

/// The service's codes when it is asked how things stand.
public enum NewsletterConfirmState
{
    Confirmed = 0,
    MissingParameters = 1,
    NotConfirmed = 2,
    NotSignedUp = 3,
    Error = 999,
}

/// The service's codes for a sign-up.
public enum NewsletterSignupState
{
    Confirmed = 0,
    MissingParameters = 1,
    InvalidEmail = 2,
    Error = 3,
    PendingConfirmation = 4,
}
