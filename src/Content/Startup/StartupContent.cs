namespace Pallmere.Content.Startup;

internal static class StartupContent
{
    public static void AddTo(ContentBuilder content)
    {
        BootContent.AddTo(content);
        MainScene.AddTo(content);
        GameStatesContent.AddTo(content);
    }
}
