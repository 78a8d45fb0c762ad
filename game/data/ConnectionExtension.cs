using Wendlow.Content;

namespace Wendlow;

/// Where the clients of the service find it.
public static class ConnectionExtension
{
    public static OlvixApiSettings ForPlayerData(this Connection connection) => new()
    {
        Address = $"{connection.Address}{Connection.PlayerDataPath}/",
        ApplicationKey = connection.ApplicationKey,
        ApiSecret = connection.ApiSecret,
        FirstSalt = connection.FirstSalt,
        SecondSalt = connection.SecondSalt,
    };

    public static ContentBackend ForContent(this Connection connection) => new(connection.ContentAddress);
}
