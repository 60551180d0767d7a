namespace Pallmere.Content.World;

internal static class ModesContent
{
    public static GameWorldInteractionState Exploring() => new() { WorldSpriteLayer = Layers.MaskOf(WorldLayers.WorldSprite) };
}

/// <summary>A stage without any HUD: the world and its controls.</summary>
internal sealed class BareHudState : GameState, IStageUiHudState
{
    private readonly GameWorldInteractionState _exploring = ModesContent.Exploring();

    [Install] public IUiServiceWrapper UiService = null!;

    private static UiViewType Controls => UiViewTypes.Get(nameof(PlayerControlsHudView));

    public override void SetupStateChart(IStateChartEditor editor)
    {
        var main = editor.State("MainHud");
        editor.Initial().Transition().Target(main);
        main.Entry(() => UiService.OpenUi(Controls));
        main.Nest(_exploring.SetupStateChart);
    }

    public void PreloadUiWithActivity(IStateChartDoActivity activity) => activity.Complete();

    public void HideAll() => UiService.CloseUi(Controls);
}
