using static Pallmere.Game.Hud.HudHorizontalCurrenciesView.ViewOptions;

namespace Pallmere.Content.Farm;

internal static class BoatContent
{
    private const string Loading = "BoatWindow";
    private const string Confirmation = "BoatSendConfirmationPopUp";
    private const string Away = "BoatTimerPopup";

    public static void AddTo(ContentBuilder content)
    {
        // The rewards are only shown on the farm, so that the player sees the ferry leave after claiming them.
        content.Hud.Screen(Loading)
            .WithCurrencies(SoftCurrency | HardCurrency | ButtonSpacer)
            .WithSubScreens(Confirmation)
            .WithoutRewardScreen();
        content.Hud.Screen(Confirmation).WithoutRewardScreen().EndsOn<ZoneBoatSendAwayAction>().EndsOn<OpenRewardScreenCommand>();
        content.Hud.Screen(Away).WithCurrencies(diamonds: true);
        content.Bubbles[GameWorldOverlayService.GameWorldOverlayType.BoatSignboard] = "SignboardBubble";

        var sounds = content.Sounds.Effects;
        content.Objects.Add(Key.BoatSignboard, FerryModels.Signboard);
        content.Objects.SetKind(ZoneArchetype.BoatType, subject => Signboard(subject, sounds));
    }

    private static BaseStateChart Signboard(WorldObjectComponent subject, SoundEffects sounds)
    {
        // The landing isn't part of the model, because the sign wobbles when it is clicked and the river shouldn't.
        subject.SceneObject.Add(new BoatSignboardView
        {
            FerryView = FerryLanding.Build(subject, sounds), OverlayPosition = ObjectKinds.TopOf(subject),
        });
        return ObjectKinds.Standing(ObjectKinds.OnceUnlocked(ObjectKinds.Clicked(new BoatApplyRewardChoice
        {
            RewardsWereNotApplied = new BoatApplyRewardsStateChart(),
            RewardsWereApplied = new BoatCooldownChoiceStateChart
            {
                IsCooldownActive = new OpenScreenStateChart { ScreenType = UiViewTypes.Get(Away) },
                IsCooldownOver = Board(sounds),
            },
        })));
    }

    private static BaseStateChart Board(SoundEffects sounds) => ObjectKinds.InTurn(
        new BoatStartBoardingActionStateChart(),
        new BoatInstantArrivalStateChart(),
        ObjectKinds.Sound(sounds.BoatBell),
        new ActivateBoatBuildingCameraStateChart(),
        new EnableBoat3dUIStateChart
        {
            NestedStateChart = new SwitchOffSwimmingEffectStateChart
            {
                NestedStateChart = new OpenBoatWindowStateChart { ScreenType = UiViewTypes.Get(Loading) },
            },
        });
}
