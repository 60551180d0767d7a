using Game.Services.Asset;
using Game.Services.Network;
using Modules.Services.CoroutineProvider;
using Modules.Services.LocalPersistence;
using Modules.Services.MessageHub;
using Modules.Services.TickProviders;
using Pallmere.Game.Startup;

namespace Pallmere.Content;

internal static class Services
{
    public static MainInstaller Create()
    {
        var ticks = new TickProvider();
        var routines = new CoroutineService();
        return new MainInstaller
        {
            AssetService = new AssetService { CoroutineService = routines },
            CoroutineService = routines,
            FilePersistenceService = new FilePersistenceService(),
            LocalPersistenceService = new LocalPersistenceService(),
            MessageHub = new MessageHub { TickProvider = ticks },
            NetworkConfig = new NetworkConfig(),
            TickProvider = ticks,
        };
    }
}
