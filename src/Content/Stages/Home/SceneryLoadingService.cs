namespace Pallmere.Content.Stages;

/// <summary>Stands in until stages are loaded: every stage is the home scenery, built once, without its entities.</summary>
internal sealed class SceneryLoadingService : BaseService, IStageLoadingService
{
    public void SetupStageLoadingStateChart(IStateChartEditor editor)
    {
        var building = editor.State("BuildScenery");
        editor.Initial().Transition().Target(building);
        building.WaitForCoroutine(static () => LoadedScenes.FindAll<HomeWorld>()[0].Show()).Transition().Target(editor.Final());
    }

    public void SetupStageUnloadingStateChart(IStateChartEditor editor) => editor.Initial().Transition().Target(editor.Final());

    public void UnloadGameWorldWithActivity(IStateChartDoActivity activity) => activity.Complete();

    public void SetStageAssetDownloadingEnabled(bool isEnabled) { }
}
