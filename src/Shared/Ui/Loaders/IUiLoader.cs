namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>Loads the screens of a layer.</summary>
public interface IUiLoader
{
    /// <summary>Calls back once, before the routine ends. The presenter is null if there is no such screen.</summary>
    IEnumerator LoadUi(IUiDefinition uiDefinition, Action<IUiDefinition, UiPresenter?> onLoaded);

    void UnloadUi(UiPresenter uiPresenter);

    /// <summary>Creates another object like the one that has the presenter.</summary>
    UiPresenter Instantiate(UiPresenter uiPresenter);
}
