using System.Globalization;

namespace Olvix;

/// Asks whether a code belongs to a creator, and credits purchases to her. Whom the player supports is for the game to remember.
public sealed class OlvixCreators(string apiHost)
{
    string _game = "";
    bool _production;
    ContentBackend _contentBackend = null!;
    Func<string?> _getPlayerId = () => null, _getKolvaneId = () => null;

    /// Without `production` every call is marked as one for the sandbox; our service keeps them together.
    public Task Init(string game, bool production, Func<string?> getPlayerId, Func<string?> getKolvaneId)
    {
        Log.Info("OlvixCreators :: Init");
        _game = game;
        _production = production;
        _getPlayerId = getPlayerId;
        _getKolvaneId = getKolvaneId;
        _contentBackend = new(apiHost, timeout: 15, encryptionEnabled: true);
        return Task.CompletedTask;
    }

    public Dictionary<string, string?> RequestParameters() => new() { ["game"] = _game, ["sandbox"] = _production ? "0" : "1" };

    /// None when the code is nobody's; fails when no answer comes. The service knows no groups, so `groupId` plays no part.
    public async Task<OlvixCreator?> ValidateCreatorCode(string? creatorCode, string? groupId = null)
    {
        if (string.IsNullOrEmpty(creatorCode))
            return null;
        var fields = RequestParameters();
        fields["code"] = creatorCode;
        var reply = await _contentBackend.SendPostRequest<OlvixCreator>("validate_code.php", fields) ?? throw new HttpRequestException("no word of the code");
        return reply.Success ? reply.Data : null;
    }

    public async Task<bool> LogTransaction(string creatorCode, string sku, string itemName, float price, string currency, string transactionId, bool test)
    {
        Log.Info("OlvixCreators :: LogTransaction :: " + transactionId);
        var reply = await _contentBackend.SendPostRequest<int?>("transaction.php", new Dictionary<string, string?>(RequestParameters())
        {
            ["code"] = creatorCode,
            ["platform"] = KolvaneUtils.Platform,
            ["sku"] = sku,
            ["price"] = price.ToString(CultureInfo.InvariantCulture),
            ["currency"] = currency,
            ["item_name"] = itemName,
            ["transaction_id"] = transactionId,
            ["game_player_id"] = _getPlayerId(),
            ["kolvane_id"] = _getKolvaneId(),
            ["test"] = test ? "1" : "0",
        });
        Log.Info("OlvixCreators :: LogTransaction :: " + Json.Write(reply));
        return reply is { Success: true };
    }
}

public sealed record OlvixCreator(string Name);
