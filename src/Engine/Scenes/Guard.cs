namespace Pallmere.Engine.Scenes;

/// <summary>Catches exceptions, so that one faulty component can't stop the frame for all others.</summary>
internal static class Guard
{
    public static void Call<T>(T subject, Action<T> call)
    {
        try
        {
            call(subject);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }
}
