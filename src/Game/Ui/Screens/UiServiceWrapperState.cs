/*
 * Holds what UiServiceWrapper works with: the layers, the known views, the open ones and the
 * UiService. The constructor registers the layers; the wrapper fills in the rest while it runs.
 */
namespace Pallmere.Game.Ui;

public sealed class UiServiceWrapperState : IServiceData
{
    public static readonly Vector2 ReferenceResolution = new(1080, 1920);
    public const float MatchWidthOrHeight = 0.5f;

    /// <summary>
    /// Each LayerType value needs one call here, because the wrapper goes through all values of the
    /// enum and looks each up. A second call for the same layer makes Add throw.
    /// </summary>
    public UiServiceWrapperState()
    {
        // The layers from front to back.
        Register(LayerType.System, "SystemLayer");
        Register(LayerType.Tutorial, "TutorialLayer");
        Register(LayerType.Feedback, "FeedbackLayer");
        Register(LayerType.Tooltip, "TooltipLayer");
        Register(LayerType.HudXpCurrency, "HudXpCurrencyLayer", ExtendedCanvasScaler.SourceMode.SafeArea);
        Register(LayerType.PopUp, "PopUpLayer");
        Register(LayerType.Screen, "ScreenLayer");
        Register(LayerType.HudOverlay, "HudOverlayLayer");
        Register(LayerType.Hud, "HudLayer", ExtendedCanvasScaler.SourceMode.SafeArea);
        Register(LayerType.GameWorldOverlay, "GameWorldOverlayLayer");
        Register(LayerType.PlayerControlLayer, "PlayerControlLayer");
        Register(LayerType.GameWorld, "GameWorld");
    }

    public RenderMode RenderMode { get; } = RenderMode.ScreenCamera;

    /// <summary>
    /// Property initialisers run before the constructor's body, so Register can already use this
    /// dictionary and RenderMode.
    /// </summary>
    public Dictionary<LayerType, UiLayerDefinition> LayerDefinitions { get; } = [];

    /// <summary>All views that were opened or preloaded and not unloaded since, in the order of their first use.</summary>
    public List<UiViewType> UiViewTypeLookUp { get; } = [];

    public HashSet<IUiDefinition> OpenedUi { get; } = [];

    /// <summary>
    /// Null until the wrapper's StartService sets it.
    /// </summary>
    public UiService UiService { get; set; } = null!;

    /// <summary>
    /// The count before adding becomes the layer's number, so the order of the calls matters:
    /// SystemLayer gets 0, TutorialLayer 1 and GameWorld, the twelfth, 11. A layer inserted between
    /// them shifts those behind it.
    /// </summary>
    private void Register(LayerType layer, string name, ExtendedCanvasScaler.SourceMode source = ExtendedCanvasScaler.SourceMode.Screen) =>
        LayerDefinitions.Add(layer, new UiLayerDefinition(
            name, LayerDefinitions.Count, ReferenceResolution, MatchWidthOrHeight, RenderMode, ScreenMatchMode.Expand, source));
}
