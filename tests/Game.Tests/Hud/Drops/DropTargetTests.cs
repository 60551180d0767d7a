/*
 * Checks which drop target ItemManager finds for goods and that a flying icon reaches it. Targets
 * come either from a screen written as markup or from Add, which puts them straight below Root.
 * The tests look them up by category and type, and the last one plays a whole flight by ticking
 * the clock.
 */
using Modules.GameEnums;

namespace Pallmere.Game.Tests;

public sealed class DropTargetTests : ScreenStage
{
    private const ZoneTypeNames.Group Crops = ZoneTypeNames.Group.Crops;
    private const Key Corn = (Key)1001;
    private const Key Hay = (Key)1002;

    [Fact]
    public void Goods_land_on_a_screen_until_it_begins_to_close()
    {
        var card = Write("""
            <Screen view="DropTargetUiPresenter" motion="Fade">
              <Box component="BrellowResourceDropTarget" id="ResourceDropTargets[]" ResourceCategory="Crops" />
            </Screen>
            """);
        // The second round proves that a target that was withdrawn on closing is found again when
        // the same screen is reopened.
        for (var i = 0; i < 2; i++)
        {
            var view = Open<GameUiView>(card);
            Assert.NotNull(ItemManager.FindTarget(Crops, Corn));
            Screens.CloseUi(card);
            // The fade keeps the view active after CloseUi, so the target has to vanish when
            // closing begins and not when the view is switched off.
            Assert.True(view.SceneObject.IsActive);
            Assert.Null(ItemManager.FindTarget(Crops, Corn));
            // Lets the fade run out before the screen is opened again.
            for (var frame = 0; frame < 10; frame++)
                Frame.Step();
        }
    }

    [Fact]
    public void Goods_fly_to_their_own_target_before_one_of_their_category()
    {
        // A specific target serves its own type only, so Hay finds nothing yet. Corn later still
        // goes here despite priority 9, because the matching type comes before the priority.
        Add("corn", Corn, priority: 9, isSpecific: true);
        Assert.Null(ItemManager.FindTarget(Crops, Hay));
        // A type of 0 makes a target for the whole category. Among those the lower number wins, so
        // "crops" with 1 beats "late" with 5.
        Add("late", 0, priority: 5);
        Add("crops", 0, priority: 1);
        Assert.Equal("corn", ItemManager.FindTarget(Crops, Corn)?.SceneObject.Name);
        Assert.Equal("crops", ItemManager.FindTarget(Crops, Hay)?.SceneObject.Name);
        Assert.Null(ItemManager.FindTarget(0, Corn));
    }

    [Fact]
    public void Goods_land_on_a_button_that_gets_its_place_after_they_have_started()
    {
        var button = Add("button", Corn, priority: 0);
        var place = new Vector3(300, 200, 0);
        // The button starts far outside the screen, like one whose layout hasn't been done yet.
        button.Transform.LocalPosition = new Vector3(-10000, -10000, 0);
        var icon = Open<GameUiView>(Write("""
            <Screen view="DropTargetUiPresenter" motion="None">
              <Box component="MovingItemResource" anchor="center" size="10">
                <Icon id="Image" />
                <Box id="_parallelSequences[]" component="ItemAnimationSequence">
                  <Box id="_animations[]" component="ItemAnimation" Type="FlyToTarget" Duration="0.6" />
                </Box>
              </Box>
            </Screen>
            """)).SceneObject.GetInChildren<MovingItemResource>()!;
        icon.SetResource(Corn, Crops, amount: 1);
        icon.Play();
        // The flight has to begin while the button is still at its old place; moved earlier, the
        // button would not test whether the icon follows.
        Ticks.Tick(0.02f);
        button.Transform.LocalPosition = place;
        // Forty ticks of 0.02 are 0.8 seconds, enough for the flight of 0.6.
        for (var frame = 0; frame < 40; frame++)
            Ticks.Tick(0.02f);
        Assert.InRange(Vector3.Distance(button.Transform.Position, icon.Transform.Position), 0, 100);
    }

    private BrellowResourceDropTarget Add(string name, Key type, int priority, bool isSpecific = false) =>
        new SceneObject(name, Root, new Rectangle()).Add(new BrellowResourceDropTarget
        {
            ResourceCategory = Crops, SubType = type, PriorityOrder = priority, ForceSpecificId = isSpecific,
        });
}
