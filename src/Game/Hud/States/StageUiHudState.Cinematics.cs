/*
 * Builds the parts of the HUD's chart that activate and play cinematics. SetupCinematics returns
 * two entrances for the HUD's choice: one activates a pending cinematic and waits until it starts
 * or is abandoned, the other sends a cinematic that is already playing to the film state or back
 * to the main HUD. AddCinematicFunctionality nests a smaller chart in a screen, so that in-game
 * cinematics can start there without leaving it. The states keep no record of their own but ask
 * CinematicService each time.
 */
namespace Pallmere.Game.Hud;

// Films fill the screen, whereas lessons are played over the main HUD or an open screen.
public abstract partial class StageUiHudState
{
    protected override void OnScreenStateAdded(IStateChartStateEditor screen, UiViewType view)
    {
        // On a stage without world objects the right side is null, so no screen matches.
        if (view == WorldObjectViewTypes?.ProductionScreenViewType)
            AddCinematicFunctionality(screen.Nest());
    }

    private (IStateChartVertexEditor Activate, IStateChartVertexEditor InGameChoice) SetupCinematics()
    {
        var activate = Editor.State("ActivateCinematic");
        var inGameChoice = Editor.Choice("InGameCinematicChoice");
        var cutscene = Editor.State("PlayCutsceneCinematic");
        var dialog = AddConfirmedScreen(
            "CutsceneDialogChatScreen", Views.DialogChatScreenViewType, CancelInteractions, CloseLoadingScreenAndPublishReadyToPlayEvent);
        var afterDialog = Editor.Choice("IsCutsceneActiveAfterDialogChoice");

        activate.On<CinematicStartedEvent>().Target(inGameChoice);
        // Without this second way out, a cinematic that is abandoned before it starts would leave
        // the HUD waiting here.
        activate.EventDelayed<CinematicAbandonedEvent>().Target(ReturnToMainHud);
        activate.Entry(() => CinematicService.ActivateCinematic());
        // This must be asked first, because an in-game cinematic can also count as playing and
        // would then hide the HUD like a film.
        inGameChoice.Transition().Condition(() => CinematicService.IsInGameCinematic()).Target(MainHud);
        inGameChoice.Transition().Condition(() => CinematicService.IsCinematicPlaying()).Target(cutscene);
        inGameChoice.Transition().Target(ReturnToMainHud);

        AddScreenTransition(cutscene, Views.DialogChatScreenViewType).Target(dialog);
        // The film waits behind the settings, and the HUD's choice returns to it.
        AddScreenTransition(cutscene, Shared.SettingsScreenViewType).Effect(HoldFilm).Target(StateOf(Shared.SettingsScreenViewType)!);
        cutscene.EventDelayed<ZoneCinematicFinishedEvent>().Target(ReturnToMainHud);
        Enter(
            cutscene, () => MainHudService.StopShowMergeTwoBoardAfterLogin(), HideAll, () => LoadingScreenService.CloseLoadingScreen(),
            ContinueFilm);
        // A chat can open in the middle of a film. When it ends, the film state is entered again
        // if the film still plays.
        dialog.Transition().Target(afterDialog);
        afterDialog.Transition().Condition(() => CinematicService.IsCinematicPlaying()).Target(cutscene);
        afterDialog.Transition().Target(ReturnToMainHud);

        SetupSkipButton();
        return (activate, inGameChoice);
    }

    private void SetupSkipButton()
    {
        StageHud.EventEffect<CinematicStartedEvent>(_ =>
        {
            // A film gets the button even if it is marked as unskippable; an in-game cinematic
            // with that mark doesn't.
            if (!CinematicService.IsInGameCinematic() || !CinematicService.IsUnSkippable())
                Show(Views.CinematicSkipButtonViewType);
        });
        StageHud.EventDelayed<ZoneCinematicFinishedEvent>()
            .NotCondition(() => CinematicService.IsCinematicPlaying())
            .Effect(HideSkipButton);
        StageHud.Exit(HideSkipButton);
    }

    private void HideSkipButton() => Hide(Views.CinematicSkipButtonViewType);

    private void HoldFilm()
    {
        CinematicService.IsHeld = true;
        HideSkipButton();
    }

    private void ContinueFilm()
    {
        // Each entry of the film state comes through here, also for a new film, whose button is
        // left to the started event.
        if (!CinematicService.IsHeld)
            return;
        CinematicService.IsHeld = false;
        Show(Views.CinematicSkipButtonViewType);
    }

    private void AddCinematicFunctionality(IStateChartEditor editor)
    {
        var choice = editor.Choice("CinematicChoice");
        var open = editor.State("ScreenOpen");
        var play = editor.State("PlayCinematicState");

        editor.Initial().Transition().Target(choice);
        choice.Transition().Condition(() => CinematicService.HasPendingInGameCinematic()).Target(play);
        choice.Transition().Target(open);
        open.EventDelayed<ZoneCinematicScheduledEvent>(IsPlayable).Target(choice);
        open.EventDelayed<ZoneCinematicFinishedEvent>().Target(choice);
        play.Entry(() => CinematicService.ActivateCinematic());
        // The state is left as soon as the cinematic is activated. Its finished event leads back
        // to the choice, so several pending ones play one after another.
        play.Transition().Target(open);
    }

    /// <summary>
    /// A cinematic that is scheduled while another plays isn't lost, because the finished event
    /// makes the choice ask again.
    /// </summary>
    private bool IsPlayable(ZoneCinematicScheduledEvent message) =>
        !CinematicService.IsCinematicPlaying() && CinematicService.IsForCurrentStage(message.Cinematic);
}
