using Pallmere.Content;
using Pallmere.Content.Art;
using Pallmere.Content.Startup;
using Pallmere.Engine;
using Pallmere.Engine.Device;

namespace Pallmere.Desktop;

public static class Program
{
    private const string Title = "Pallmere";

    public static int Main()
    {
        // Two copies would overwrite each other's progress.
        using var dataFolder = DataFolderLock.TryTake();
        if (dataFolder == null)
        {
            Window.ShowMessage(Title, GameContent.AlreadyRunningText);
            return 1;
        }

        WarmUp.Start();
        return GameHost.Run(Title, GameContent.Open, firstColor: Palette.Cream);
    }
}
