using System.Text;
using Pallmere.Design;
using static Pallmere.Shared.Json.PallmereJsonConvert;

namespace Pallmere.Content.Startup;

/// <summary>
/// Carries out parts of the start in advance, on other threads and while the window opens. Most of their time is spent compiling, so the
/// real start is faster. The results are discarded, and so are exceptions, which will occur and be reported again.
/// </summary>
public static class WarmUp
{
    private const string AnyIcon = "wheat";

    private static bool _hasRun;

    public static void Start()
    {
        if (_hasRun)
            return;
        _hasRun = true;
        GeneratedJsonInitializer.InitializeGeneratedResolver();
        BackgroundWork.Run(() => Read<ZonePlayerConfig>(DocumentNames.Of(GameDesign.GENERATED_ZonePlayerConfig)));
        BackgroundWork.Run(() => Read<ZoneStageConfig>(DocumentNames.OfStageConfig(EntityIdConstants.HomeStage)));
        BackgroundWork.Run(() => DeserializeObject<ZoneStateContainer>(SerializeObject(NewGameDocuments.Read())));
        BackgroundWork.Run(SubscribeToActions);
        BackgroundWork.Run(() => Sprite.FromSvg(AnyIcon, Encoding.UTF8.GetBytes(ScreenContent.ReadIcon(AnyIcon))));
    }

    private static T? Read<T>(string document) => DeserializeObject<T>(DesignDocuments.Read(document).Text, JsonParserType.Generated);

    private static MessageHub SubscribeToActions()
    {
        var hub = new MessageHub();
        hub.Start();
        new ZoneSimulationService { MessageHub = hub }.SubscribeToPlayerActions();
        return hub;
    }
}
