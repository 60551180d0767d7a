/*
 * Lets a tester save, load and delete named states through NetworkService, which reports the
 * result through callbacks. The list of names is requested at each opening and after each
 * deletion. Loading and deleting act on the selected name, while saving takes the name from the
 * input field.
 */
namespace Pallmere.Game.Player;

/// <summary>Stores complete states of the game on the server under a name, so that testers can return to them.</summary>
[Spare]
public sealed class GameStateCheatMenuView : GameUiView
{
    [Install] public NetworkService NetworkService = null!;

    [UiRef] public Button SaveButton = null!;
    [UiRef] public Button LoadButton = null!;
    [UiRef] public Button DeleteButton = null!;
    [UiRef] public Dropdown SavedStatesDropDown = null!;
    [UiRef] public InputField SaveStateNameInput = null!;

    private FilteredList<string> SavedStates => field ??= new(SavedStatesDropDown);

    protected override void OnLoaded()
    {
        SaveButton.Clicked.Add(SaveCurrentState);
        LoadButton.Clicked.Add(LoadSelectedState);
        DeleteButton.Clicked.Add(DeleteSelectedState);
    }

    protected override void OnOpeningView() => RefreshAvailableStates();

    private void RefreshAvailableStates()
    {
        // The old names are removed before the request, so a state that may no longer exist can't
        // be chosen while the answer is pending.
        SavedStates.Show([], static name => name);
        NetworkService.GetSavedCheatStates(names => SavedStates.Show(names, static name => name));
    }

    private void SaveCurrentState()
    {
        // The button stays disabled until one of the callbacks runs, which prevents a second save
        // in the meantime.
        SaveButton.Interactable = false;
        // The combined delegate runs in order on success: the toast and the reset of the controls
        // first, then the closing of the view. After an error, the view stays open.
        NetworkService.SaveCurrentStateAsCheatTemplate(
            SaveStateNameInput.Text, Ending("Saved successfully") + CloseView, Ending("Error when saving"));

        // Builds the shared ending for both results, so the name is cleared after an error as
        // well.
        Action Ending(string toast) => () =>
        {
            ShowToastMessage(toast);
            SaveButton.Interactable = true;
            SaveStateNameInput.Text = "";
        };
    }

    private void LoadSelectedState()
    {
        if (SavedStates.Selected is not { } name)
            return;

        // The view closes and the game restarts only in the callback, so nothing changes on this
        // screen before the answer.
        NetworkService.UseCheatTemplate(name, () =>
        {
            CloseView();
            MessageHub.Publish(new RestartGameAction());
        });
    }

    private void DeleteSelectedState()
    {
        if (SavedStates.Selected is not { } name)
            return;

        NetworkService.DeleteCheatTemplate(name, OnDeleted, () => ShowToastMessage("Error when trying to delete " + name));

        // The list is requested again instead of removing the name locally, so it shows what the
        // server still holds.
        void OnDeleted()
        {
            ShowToastMessage("Successfully deleted " + name);
            RefreshAvailableStates();
        }
    }

    private void ShowToastMessage(string text) =>
        MessageHub.Publish(new ShowNotificationTextEvent(text, SpawnPositions.Center, FloatingTime: 1));
}
