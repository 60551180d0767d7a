/*
 * Creates the game's basic services and wires them by hand into one MainInstaller. Services that
 * others depend on are made first, as local variables, and the same instance is then handed to
 * each one that needs it. The order follows the dependencies: ticks before the hub, routines
 * before the assets, and the assets before the sounds.
 */
using Com.Tarvosk.Core.Frontend.AssetReferenceSystem;
using Com.Tarvosk.Core.Frontend.CrashReporting;
using Game.Services.Asset;
using Game.Services.Network;
using Modules.Services.CoroutineProvider;
using Modules.Services.LocalPersistence;
using Modules.Services.MessageHub;
using Modules.Services.TickProviders;
using Pallmere.Shared.Audio;

namespace Pallmere.Content;

internal static class Services
{
    public static MainInstaller Create()
    {
        var ticks = new TickProvider();
        var routines = new CoroutineService();
        // Everything that publishes or listens must get this one hub; a second instance would
        // split senders from receivers.
        var hub = new MessageHub { TickProvider = ticks };
        var assets = new AssetService { CoroutineService = routines };
        var values = new LocalPersistenceService();
        // Needs the asset service, and is made before the installer because the audio service and
        // the screen sounds both take their sounds from it.
        var sounds = new GameSounds(assets);
        // A static value, so another call of Create replaces the sounds for all screens.
        ScreenContent.Sounds = sounds.Shelf.Containers;
        // Use the local variables for shared services here. Writing "new" for one of them would
        // compile, but would leave the services with different instances.
        return new MainInstaller
        {
            AssetService = assets,
            AudioService = new AudioService
            {
                AssetService = assets,
                AudioEventConfig = new ConfiguredAssetAssetReference { GUID = GameSounds.EventConfigKey },
                AudioMixer = GameSounds.CreateMixer(),
                CommonlyUsedSounds = sounds.CommonlyUsed,
                CoroutineService = routines,
                DefaultMusic = sounds.Songs.Morning,
                LocalPersistenceService = values,
                MessageHub = hub,
                TickProvider = ticks,
            },
            CoroutineService = routines,
            FilePersistenceService = new FilePersistenceService(),
            FallbackFontLoaderService = new FallbackFontLoaderService
            {
                AssetService = assets, CrashReporter = DefaultCrashReporter.GetInstance(), FallbackFonts = [ScreenContent.FallbackFont],
            },
            LocalizationServiceWrapper = new LocalizationServiceWrapper { MessageHub = hub },
            LocalPersistenceService = values,
            MessageHub = hub,
            NetworkConfig = new NetworkConfig(),
            TickProvider = ticks,
            UiRebuildService = new UiRebuildService { MessageHub = hub, TickProvider = ticks },
            UiReferenceService = new UiReferenceService { MessageHub = hub },
            UiServiceWrapper = new UiServiceWrapper { AssetService = assets, CoroutineService = routines },
            InputConfig = new InputConfigConfiguredAsset(),
            ScreenSounds = new ScreenSounds
            {
                Open = sounds.Effects.Open,
                Close = sounds.Effects.Close,
                Tap = sounds.Effects.Tap,
                SwitchOn = sounds.Effects.SwitchOn,
                SwitchOff = sounds.Effects.SwitchOff,
            },
        };
    }
}
