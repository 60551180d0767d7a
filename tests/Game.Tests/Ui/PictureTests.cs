/*
 * Checks that a picture which arrives after its type has changed is not shown, and that several
 * layout requests lead to a single rebuild. The first test loads named sprites through the asset
 * service of the base class and steps frames; the second starts a rebuild service of its own and
 * drives it with late ticks.
 */
using Game.Shared;
using Modules.GameEnums;
using Modules.ZoneSimulation.Ids;
using Pallmere.Engine.Assets;
using Pallmere.Game.Ui.Images;
using Pallmere.Game.Ui.Rebuild;
using Pallmere.Shared.Assets;

namespace Pallmere.Game.Tests.Ui;

public sealed class PictureTests : ScreenStage
{
    private const ZoneTypeNames.Key Corn = (ZoneTypeNames.Key)1001;
    private const ZoneTypeNames.Key Hay = (ZoneTypeNames.Key)1002;

    [Fact]
    public void A_picture_that_comes_late_for_another_type_is_dropped()
    {
        ZoneKeyLookUp.GroupCache = new ZoneKeyToGroupMap([], []);
        var list = new AssetList();
        list.Add(AssetCategory.Icon, Corn, () => Draw("corn"));
        list.Add(AssetCategory.Icon, Hay, () => Draw("hay"));
        Assets.SetAssetProviderAndContainer(
            new CatalogueAssetProvider(Com.Tarvosk.Core.Frontend.CrashReporting.DefaultCrashReporter.GetInstance()), list.CreateDatabase(), null);
        var card = Write("""<Screen view="EmptyPopup"><Icon component="ZoneTypeImage" /></Screen>""");
        var image = Open<EmptyPopup>(card).SceneObject.GetInChildren<ZoneTypeImage>()!;
        var shown = new List<string>();
        image.ImageLoadedCallback = sprite => shown.Add(sprite!.Name);

        // Corn has no frame in which to load before hay replaces it, so its callback must never
        // run.
        image.ZoneType = Corn;
        image.ZoneType = Hay;
        Assert.False(image.Image.Enabled);
        for (var i = 0; i < 4; i++)
            Frame.Step();
        Assert.Equal(["hay"], shown);
        Assert.True(image.Image.Enabled);
    }

    [Fact]
    public void Layouts_are_rebuilt_once_a_frame_however_often_screens_ask()
    {
        var service = new UiRebuildService { MessageHub = Hub, TickProvider = Ticks };
        service.Start();
        var told = 0;
        Hub.Subscribe<UiRebuildService.ForceRebuildLayoutExecuted>(_ => told++);
        var row = Cover().Add(new Pallmere.Engine.Canvas.Layouts.LinearLayout());
        var gone = Cover().Add(new Pallmere.Engine.Canvas.Layouts.LinearLayout());
        service.Register([row, gone, row]);
        // The layout is destroyed after it was registered, so the service meets a dead entry in
        // its queue.
        gone.SceneObject.DestroyNow();
        for (var i = 0; i < 3; i++)
            Ticks.LateUpdateTick();
        // The repeated row and the dead layout add no event, and neither do ticks with nothing
        // left to rebuild.
        Assert.Equal(1, told);
    }

    /// <summary>
    /// The name is what the test compares, so the drawing itself can stay empty.
    /// </summary>
    private static Sprite Draw(string name) => Sprite.FromSvg(name, """<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8" />"""u8.ToArray());
}
