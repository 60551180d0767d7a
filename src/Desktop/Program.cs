using System.Globalization;
using Pallmere.Content;
using Pallmere.Content.Art;
using Pallmere.Content.Startup;
using Pallmere.Engine;
using Pallmere.Engine.Device;
using Pallmere.Game.Server;

namespace Pallmere.Desktop;

public static class Program
{
    private const string Title = "Pallmere";

    public static int Main()
    {
        // Numbers are part of keys, names and addresses, and some countries even write the minus sign differently.
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;

        // Two running copies would overwrite each other's progress.
        using var dataFolder = DataFolderLock.TryTake();
        if (dataFolder == null)
        {
            Window.ShowMessage(Title, GameContent.AlreadyRunningText);
            return 1;
        }

        ServerSettings server;
        try
        {
            server = ServerSettings.Read();
        }
        catch (InvalidDataException fault)
        {
            Window.ShowMessage(Title, $"{GameContent.UnreadableSettingsText}\n\n{fault.Message}");
            return 1;
        }

        WarmUp.Start();
        var exitCode = GameHost.Run(Title, () => Open(server), firstColor: Palette.Cream);
        if (GameHost.StartError is { } reason)
            Window.ShowMessage(Title, $"{GameContent.NoOpenGlText}\n\n{reason}");
        return exitCode;
    }

    private static void Open(ServerSettings server)
    {
        using var icon = typeof(Program).Assembly.GetManifestResourceStream("Pallmere.ico")!;
        Window.SetIcon(icon);
        GameContent.Open(server);
    }
}
