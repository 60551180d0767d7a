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
        for (var i = 0; i < 2; i++)
        {
            var view = Open<GameUiView>(card);
            Assert.NotNull(ItemManager.FindTarget(Crops, Corn));
            Screens.CloseUi(card);
            Assert.True(view.SceneObject.IsActive);
            Assert.Null(ItemManager.FindTarget(Crops, Corn));
            for (var frame = 0; frame < 10; frame++)
                Frame.Step();
        }
    }

    [Fact]
    public void Goods_fly_to_their_own_target_before_one_of_their_category()
    {
        Add("corn", Corn, priority: 9, isSpecific: true);
        Assert.Null(ItemManager.FindTarget(Crops, Hay));
        Add("late", 0, priority: 5);
        Add("crops", 0, priority: 1);
        Assert.Equal("corn", ItemManager.FindTarget(Crops, Corn)?.SceneObject.Name);
        Assert.Equal("crops", ItemManager.FindTarget(Crops, Hay)?.SceneObject.Name);
        Assert.Null(ItemManager.FindTarget(0, Corn));
    }

    private void Add(string name, Key type, int priority, bool isSpecific = false) =>
        new SceneObject(name, Root, new Rectangle()).Add(new BrellowResourceDropTarget
        {
            ResourceCategory = Crops, SubType = type, PriorityOrder = priority, ForceSpecificId = isSpecific,
        });
}
