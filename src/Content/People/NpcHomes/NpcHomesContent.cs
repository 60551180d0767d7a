/*
 * Registers the screen and model of the villagers' homes and gives each home its behaviour. Home
 * builds a tree of state charts for one object, with a branch each for collecting, producing and
 * having no villager.
 */
namespace Pallmere.Content.People;

internal static class NpcHomesContent
{
    private const string HomeScreen = "NpcHomeScreen";

    public static void AddTo(ContentBuilder content)
    {
        content.Hud.Screen(HomeScreen).WithCurrencies(diamonds: true).WithSubScreens(nameof(FriendshipLevelUpScreen));
        content.Objects.Add(Key.NpcCabin, HomesteadModels.Cabin);
        content.Objects.SetKind(ZoneArchetype.NpcHomesType, Home);
    }

    /// <summary>
    /// Runs with the object itself, because the overlay positions are taken from its top and the
    /// news component is added to it.
    /// </summary>
    private static BaseStateChart Home(WorldObjectComponent subject)
    {
        subject.SceneObject.Add(new FriendshipNews { LevelUpScreen = UiViewTypes.Get(nameof(FriendshipLevelUpScreen)) });
        return ObjectKinds.Built(subject, ObjectKinds.Standing(ObjectKinds.OnceUnlocked(
        new NpcHomeChoiceStateChart
        {
            OverlayPosition = ObjectKinds.TopOf(subject),
            CollectableState = ObjectKinds.Clicked(new CollectActionStateChart()),
            ProducingState = OpensOnClick(),
            NpcUnassignedState = new ShowOverlayWithChildStateChart
            {
                OverlayType = GameWorldOverlayService.GameWorldOverlayType.NpcHomeNoNpcAssigned,
                OverlayPosition = ObjectKinds.TopOf(subject),
                WhileOverlayShown = OpensOnClick(),
            },
        })));
    }

    /// <summary>
    /// Makes a new chart on each call, so the producing state and the unassigned state do not share
    /// one.
    /// </summary>
    private static BaseStateChart OpensOnClick() =>
        ObjectKinds.Clicked(new OpenScreenStateChart { ScreenType = UiViewTypes.Get(HomeScreen) });
}
