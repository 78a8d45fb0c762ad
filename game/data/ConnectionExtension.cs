using System.Text;

namespace Wendlow;

/// Gives the clients of the service its addresses and their keys.
public static class ConnectionExtension
{
    const int Timeout = 15;

    /// Call it before any content client asks. All of them share one key, and even a plain request may get an encrypted answer.
    public static Connection Adopt(this Connection connection)
    {
        ContentBackend.Key = Encoding.ASCII.GetBytes(connection.ContentKey);
        return connection;
    }

    public static Task InitPlayerData(this Connection connection)
    {
        OlvixApi.ApiSecret = Encoding.ASCII.GetBytes(connection.ApiSecret);
        OlvixApi.SigningSalts = (connection.FirstSalt, connection.SecondSalt);
        return OlvixApi.Init<WendlowUserData>(connection.Address, Connection.PlayerDataPath, connection.ApplicationKey, Timeout);
    }

    public static ContentBackend ForContent(this Connection connection) => new(connection.ContentAddress, timeout: Timeout);

    /// For the stand-ins of outside providers, which report to our own service.
    public static KolvaneWww ForProviders(this Connection connection) =>
        new(new(null, connection.AnalyticsToken, connection.AnalyticsSecret, Logging: true, connection.AnalyticsAddress));

    public static ContentBackend ForPush(this Connection connection) =>
        new(connection.PushAddress, connection.PushToken, connection.PushSecret, Timeout, encryptionEnabled: true);
}
