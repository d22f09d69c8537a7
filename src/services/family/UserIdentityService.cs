namespace Velundra.Services;

/// <summary>Who the family is to the makers: a number drawn on this machine, and nothing about it or its people.</summary>
public static class UserIdentityService
{
    private const string KEY_USERID = "user_id";
    private const string KEY_DEVICEID = "device_id";
    private const string KEY_FIRST_LOGIN = "first_login_done";

    public static string UserId => Kept(KEY_USERID);

    public static string DeviceId => Kept(KEY_DEVICEID);

    public static bool FirstLogin => Store.Int(KEY_FIRST_LOGIN) != 1;

    public static void MarkFirstLoginDone() => Store.Set(KEY_FIRST_LOGIN, 1);

    /// <summary>Drawn when it is first asked for.</summary>
    internal static string Kept(string key)
    {
        if (Store.Text(key) == "")
        {
            Store.Set(key, Guid.NewGuid().ToString());
        }
        return Store.Text(key);
    }
}
