namespace Pallmere.Game.Ui;

/// <summary>Opens and closes the game's screens by their view types.</summary>
public interface IUiServiceWrapper
{
    event Action<UiViewType> UiLoaded;
    event Action<UiViewType> UiOpened;
    event Action<UiViewType> UiClosed;

    /// <summary>Null until a screen has been opened or preloaded.</summary>
    Camera? GetUICamera();
    IEnumerator PreloadUi(UiViewType viewType, Action? onComplete = null);
    void OpenUi(UiViewType viewType, IUiData? uiData = null);
    void OpenUi(UiViewType viewType, Action? onComplete, IUiData? uiData = null);
    void CloseUi(UiViewType viewType);
    void CloseAllUiOnLayer(LayerType layerType);
    void CloseAllUiOnAllLayersExcept(LayerType[] layerTypes);
    void CloseAllUiOnLayerExept(LayerType layerType, UiViewType[] uiNotToClose);
    void CloseAllUiExept(UiViewType[] uiNotToClose);
    void CloseAllUi();
    void UnloadUi(UiViewType viewType);
    void UnloadAllUiOnLayer(LayerType layerType);
    void UnloadAllUi();
    void SetLayerVisible(LayerType layerType, bool visible);
    void SetAllUiLayerVisibleExcept(bool visible, LayerType[] layers);

    /// <summary>Not yet true while <see cref="UiOpened"/> is raised, and still true while <see cref="UiClosed"/> is.</summary>
    bool IsUiCurrentlyOpen(IUiDefinition viewType);
    bool IsUiOpen(Func<UiViewType, bool> filter);

    /// <summary>From front to back, without those that are closing.</summary>
    IEnumerable<UiPresenter> GetOpenScreens();
    void CloseAllUis(Func<UiViewType, bool> filter);

    /// <summary>Waits so many frames first.</summary>
    IEnumerator PreloadUi(int counter, UiViewType viewType, Action? onComplete = null);
}
