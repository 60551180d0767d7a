/*
 * Tries four pieces of the game one after another in a single session: a visitor to talk to, a bar
 * for building steps, a row of friendship rewards and a tag that follows the farmer. Each part
 * builds its own objects from code or a template, puts them into the live scene and checks what
 * they show or send. They share one player, so the farmer and camera stay where an earlier part
 * left them.
 */
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Play.Tests;

/// <summary>Tests parts that the content doesn't use yet, and that need the real farm.</summary>
public sealed class SparePartTests
{
    [Fact]
    public void What_no_content_uses_yet_works_on_the_farm()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "OpenWindmill", Level = 4 });

        static IEnumerator Script(Player player)
        {
            yield return player.UntilMainHud();
            yield return Visitor(player);
            yield return StepBar(player);
            yield return FriendshipRow(player);
            yield return Follower(player);
        }
    }

    private static IEnumerator Visitor(Player player)
    {
        // The place is more than 3 away, so the check for at most 1.8 below can pass only if the
        // farmer really walked.
        var place = player.OpenGround().First(ground => Vector3.Distance(ground, player.FarmerPlace) is > 3 and < 4.5f);
        // The walk counts as done within 0.7 of the spot's centre. It needs the farmer's control
        // layer as its agent before the object is built and starts it.
        var walk = new CharacterWalkStateChart { InteractPositionConfig = new() { InteractPositions = [new(Vector3.Zero, Radius: 0.7f)] } };
        walk.AssignAgent(player.Services.InteractionQueueService.PlayerControlLayer);
        var spot = new Template(() => WorldObjectBuilder.Build(
            NewKeys.Deco_Bench, _ => new TwoStepStateChart { Step1 = walk, Step2 = new EmptyStateChart() })).Instantiate();
        spot.Transform.Position = place;
        yield return player.Until(walk.WasSuccessful, seconds: 10);
        Assert.InRange(Vector3.Distance(player.FarmerPlace, place), 0, 1.8f);

        var guest = new SceneObject("Guest", spot, new Transform());
        var view = guest.Add(new MultiplayerCharacterView
        {
            View = guest.Add(new PlayerVisualizationView()), ClickableObject = guest.Add(new ClickableObject()),
                CalloutOffset = new(0, 2, 0),
        });
        var sign = new SceneObject("Sign", spot, new Transform()).Add<BillboardAlignTransform>();
        view.SetView("Rosa", player.Services.ZoneInfoService.Player.Customization.Customization, (int)Content.People.HumanActivity.Wave,
            "Good morning!");
        yield return player.LookAt(place);
        view.ClickableObject.OnPointerClick();
        yield return player.Wait(0.8f);
        yield return player.Picture("visitor");
        Assert.Equal(["Rosa", "Good morning!"], Player.TextsOf(player.Part<DialogCalloutOverlayView>()));

        var camera = player.Services.GameWorldReferenceService.GameCamera!.Camera;
        // An angle close to zero means that the sign has turned to face along the camera's view.
        Assert.InRange(VectorMaths.Angle(sign.Transform.Forward, camera.Transform.Forward), 0, 1);
        var shadows = camera.SceneObject.Add(new SetShadowDistance { ShadowDistance = 7 });
        // The picture also gives the new component time to run before its distance is read.
        yield return player.Picture("visitor-short-shadows");
        Assert.Equal(7, Lighting.ShadowDistance);
        shadows.Enabled = false;
    }

    private static IEnumerator StepBar(Player player)
    {
        var sawmill = player.EntitiesOf(Sawmill).Single();
        var site = player.ObjectOf(sawmill).Transform;
        // The list has to be listening before the click at the end, which is what confirms the
        // cost.
        var confirmed = player.Listen<CostOverlayDeductionConfirmedEvent>();
        var steps = player.Services.ZoneInfoService.GameDesign.ConstructionSteps.Get(Sawmill).Steps;
        // The first step is paid for in advance, so that the action below can complete it.
        steps[0].RequiredMaterials.ForEach(cost => player.Give(cost.ZoneType, cost.Value));
        player.Publish(new ZoneCompleteBuildingStepAction { Id = sawmill });
        yield return player.LookAt(site.Position);
        yield return player.Wait(3);
        // The overlay is registered by hand, and its button must send the sawmill's own id in the
        // event.
        player.Services.GameWorldOverlayService.RegisterOverlay(
            sawmill, player.ObjectOf(sawmill).Transform, GameWorldOverlayType.MultipleAction, default, null);
        yield return player.Wait(0.5f);
        yield return player.Picture("step-bar");
        yield return player.Click(player.Part<ExplorationMultipleActionOverlayItem>().Button);
        Assert.Equal(sawmill, Assert.Single(confirmed).EntityId);
    }

    private static IEnumerator FriendshipRow(Player player)
    {
        var row = UiTemplates.Find("FriendshipMilestoneRow")!.Template.Instantiate(player.Screen<HudProfileView>().SceneObject)
            .Get<FriendshipMilestoneItemView>()!;
        row.InitData(2, [new(AP_WaterWell, 1), new(Energy, 20)], isUnlocked: false);
        yield return player.Wait(0.5f);
        yield return player.Picture("friendship-row");
        // A locked row shows its rewards grey. The well also shows the water it produces, while
        // energy produces nothing and so gives None. Slots that aren't running are left out, so
        // two rewards make exactly two entries.
        Assert.Equal(
            [(AP_WaterWell, true, Water), (Energy, true, None)],
            row.Rewards.Where(slot => slot.IsRunning).Select(slot => (slot.Icon.ZoneType, slot.Icon.IsGrey, slot.ProductionIcon.ZoneType)));
    }

    private static IEnumerator Follower(Player player)
    {
        var screen = player.Screen<HudProfileView>().SceneObject;
        var tag = new SceneObject("Tag", screen, new Rectangle()).Add(new MoveWithCharacter { HeightOffset = 2 });
        // Looking to one side of the farmer moves him on the screen, so a tag that stayed still
        // would miss the place computed below.
        yield return player.LookAt(player.FarmerPlace + new Vector3(2, 0, 1));
        Assert.InRange(Vector2.Distance(Player.PlaceOf(tag.SceneObject), player.PlaceOf(player.FarmerPlace + new Vector3(0, 2, 0))), 0, 1);
    }
}
