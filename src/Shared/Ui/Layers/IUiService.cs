namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>
/// Opens screens in layers. A layer is created with the first screen that is opened or preloaded on it; requests to a layer that doesn't
/// exist yet are ignored.
/// </summary>
public interface IUiService
{
    event Action<IUiDefinition, UiLayerDefinition> UiLoadingStarted;
    event Action<IUiDefinition, UiLayerDefinition> UiLoaded;

    /// <summary>Raised when a screen begins to open.</summary>
    event Action<IUiDefinition, UiLayerDefinition> UiOpened;
    event Action<IUiDefinition, UiLayerDefinition> UiClosed;

    IEnumerator PreloadUi(IUiDefinition uiDefinition, UiLayerDefinition uiLayerDefinition);

    /// <summary>Opens a screen. The routine ends when the screen has begun to open, not when its animation ends.</summary>
    IEnumerator OpenUiAsync(IUiDefinition uiDefinition, UiLayerDefinition uiLayerDefinition, IUiData? uiData);
    IEnumerator OpenUiListAsync(List<IUiDefinition> uiDefinitions, UiLayerDefinition uiLayerDefinition);
    void OpenUi(IUiDefinition uiDefinition, UiLayerDefinition uiLayerDefinition, IUiData? uiData);
    void OpenUiListCloseAllOthers(IUiDefinition[] uiDefinitions, UiLayerDefinition uiLayerDefinition, IUiData?[]? uiData);
    void CloseUi(IUiDefinition uiDefinition, UiLayerDefinition uiLayerDefinition);
    void CloseAllUiOnLayer(UiLayerDefinition uiLayerDefinition);
    void CloseAllUiOnLayerExcept(UiLayerDefinition uiLayerDefinition, IUiDefinition[]? uiNotToClose);
    void CloseAllUiExceptLayers(UiLayerDefinition[] uiLayerDefinitions);
    void CloseAllUi();
    void UnloadUi(IUiDefinition uiDefinition, UiLayerDefinition uiLayerDefinition);
    void UnloadAllUiOnLayer(UiLayerDefinition uiLayerDefinition);
    void UnloadAllUi();
    void SetLayerVisible(UiLayerDefinition uiLayerDefinition, bool visible);

    /// <summary>The camera, or null until there is a layer that is drawn by one.</summary>
    Camera? GetUICamera();
}

public interface IUiLayer : IDisposable
{
    IEnumerator PreloadUi(IUiDefinition uiDefinition);
    IEnumerator OpenUiAsync(IUiDefinition uiDefinition, IUiData? uiData);
    void OpenUi(IUiDefinition uiDefinition, IUiData? uiData);
    void CloseUi(IUiDefinition uiDefinition);
    void CloseAllUi();
    void CloseAllUiExcept(IUiDefinition[]? uiNotToClose);
    void UnloadUi(IUiDefinition uiDefinition);
    void UnloadAllUi();
    bool Visible { get; set; }
    bool BlocksRaycasts { get; set; }
    float Alpha { get; set; }
}
