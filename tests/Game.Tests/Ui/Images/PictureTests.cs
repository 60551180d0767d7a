/*
 * Checks pictures and models that load over several frames, and the service that rebuilds layouts.
 * The loading tests hand a list of named assets to the asset service, open a screen written as
 * XML, ask its component for a type and step frames until the asset has had time to arrive; its
 * name then tells which request won. The layout tests drive the rebuild service by hand with late
 * ticks and count the events it publishes. The ground test runs a whole game window under a robot
 * and compares pixels.
 */
using Game.Shared;
using Modules.GameEnums;
using Modules.ZoneSimulation.Ids;
using Pallmere.Engine.Assets;
using Pallmere.Engine.Canvas.Layouts;
using Pallmere.Shared.Assets;
using Pallmere.Shared.Weather;

namespace Pallmere.Game.Tests;

public sealed class PictureTests : ScreenStage
{
    /// <summary>
    /// The numbers need only differ from each other: a key gets its meaning from the asset list
    /// that a test builds.
    /// </summary>
    private const Key Corn = (Key)1001;
    private const Key Hay = (Key)1002;

    /// <summary>
    /// Both requests are made with no frame between them, so the one for corn is still open when
    /// hay replaces it. The callback collects names, which would also reveal corn if it appeared
    /// only for a moment.
    /// </summary>
    [Fact]
    public void A_picture_that_comes_late_for_another_type_is_dropped()
    {
        ZoneKeyLookUp.GroupCache = new ZoneKeyToGroupMap([], []);
        var list = new AssetList();
        list.Add(AssetCategory.Icon, Corn, () => Draw("corn"));
        list.Add(AssetCategory.Icon, Hay, () => Draw("hay"));
        Use(list);
        var card = Write("""<Screen view="EmptyPopup"><Icon component="ZoneTypeImage" /></Screen>""");
        var image = Open<EmptyPopup>(card).SceneObject.GetInChildren<ZoneTypeImage>()!;
        var shown = new List<string>();
        image.ImageLoadedCallback = sprite => shown.Add(sprite!.Name);

        image.ZoneType = Corn;
        image.ZoneType = Hay;
        // Until the wanted sprite arrives the image is switched off, so that no empty or outdated
        // picture shows.
        Assert.False(image.Image.Enabled);
        for (var i = 0; i < 4; i++)
            Frame.Step();
        Assert.Equal(["hay"], shown);
        Assert.True(image.Image.Enabled);
    }

    /// <summary>
    /// An entity set after a type cancels that type's request, so the sprite stays null even after
    /// four frames.
    /// </summary>
    [Fact]
    public void A_type_that_comes_late_does_not_take_an_entitys_place()
    {
        ZoneKeyLookUp.GroupCache = new ZoneKeyToGroupMap([], []);
        var list = new AssetList();
        list.Add(AssetCategory.Icon, Corn, () => Draw("corn"));
        Use(list);
        var card = Write("""<Screen view="EmptyPopup"><Icon component="ZoneTypeImage" /></Screen>""");
        var image = Open<EmptyPopup>(card).SceneObject.GetInChildren<ZoneTypeImage>()!;

        image.ZoneType = Corn;
        image.SetEntityId(new EntityId(7));
        for (var i = 0; i < 4; i++)
            Frame.Step();
        Assert.Null(image.Sprite);
        // With an invalid entity the type counts. Corn was asked for before, and it must load now
        // all the same.
        image.SetEntityIdOrZoneType(EntityId.Invalid, Corn);
        for (var i = 0; i < 4; i++)
            Frame.Step();
        Assert.Equal("corn", image.Sprite?.Name);
    }

    [Fact]
    public void A_picture_that_fades_in_is_unseen_when_it_arrives()
    {
        ZoneKeyLookUp.GroupCache = new ZoneKeyToGroupMap([], []);
        var list = new AssetList();
        list.Add(AssetCategory.Icon, Corn, () => Draw("corn"));
        Use(list);
        var card = Write("""<Screen view="EmptyPopup"><Icon component="ZoneTypeImage" FadeIn="true" /></Screen>""");
        var image = Open<EmptyPopup>(card).SceneObject.GetInChildren<ZoneTypeImage>()!;
        // Starts at 1 so that the test also fails if the callback is never called. The callback
        // notes the alpha at the moment of arrival, before later frames can raise it.
        var opacity = 1f;
        image.ImageLoadedCallback = _ => opacity = image.Color.A;

        image.ZoneType = Corn;
        for (var i = 0; i < 4; i++)
            Frame.Step();
        Assert.Equal("corn", image.Sprite?.Name);
        Assert.Equal(0, opacity);
    }

    /// <summary>
    /// Two models are asked for in a row, and just one may end up as a child, or both would be
    /// drawn over each other. The rotation from the XML must reach the model that wins.
    /// </summary>
    [Fact]
    public void A_model_asked_for_while_another_loads_takes_its_place()
    {
        ZoneKeyLookUp.GroupCache = new ZoneKeyToGroupMap([], []);
        var list = new AssetList();
        list.Add(AssetCategory.Ui3dPrefab, Corn, () => new Template(() => new SceneObject("corn")));
        list.Add(AssetCategory.Ui3dPrefab, Hay, () => new Template(() => new SceneObject("hay")));
        Use(list);
        var card = Write("""<Screen view="EmptyPopup"><Model component="ZoneType3dUI" width="100" height="100" Rotation="90" /></Screen>""");
        var model = Open<EmptyPopup>(card).SceneObject.GetInChildren<ZoneType3dUI>()!;

        model.ZoneType = Corn;
        model.ZoneType = Hay;
        for (var i = 0; i < 6; i++)
            Frame.Step();
        Assert.Equal("hay", Assert.Single(model.SceneObject.Children).Name);
        Assert.Equal(90, model.ModelInstance!.Transform.LocalEulerAngles.Y, 0.01f);
    }

    [Fact]
    public void The_colours_of_the_ground_do_not_reach_models_on_screens()
    {
        var card = Write("""<Screen view="EmptyPopup" motion="None" dim="false"><Model width="1000" height="1000" /></Screen>""");
        var seen = new List<SkiaSharp.SKColor>();
        // Play returns when the script has ended, so both colours are in the list when the
        // assertions read it.
        Robot.Play(() => GameHost.Run("Model", static () => { }, 108, 192), Script);
        // Guards the comparison below: with no model in the picture, two equally dark pixels would
        // pass as equal.
        Assert.True(seen[0].Red > 40, $"There is no model: {seen[0]}");
        // The dark ground would make the model black. Small differences in colour are normal.
        Assert.Equal(seen[0].Red, seen[1].Red, 4.0);

        IEnumerator Script(Robot robot)
        {
            var place = Open<EmptyPopup>(card).SceneObject.GetInChildren<ModelView>()!;
            var box = new SceneObject("Box", place.SceneObject).Add(new MeshRenderer { Material = new Material() });
            box.Mesh = box.Own(new MeshBuilder().Box(default, new Vector3(600), Color.White).Build());
            using var darkness = new Texture(1, 1);
            darkness.Write([0, 0, 0, 255]);
            // The first round, without a texture, gives the colour to compare with; the second
            // puts a single black pixel over the ground. Pixel 54, 96 is the middle of the 108 by
            // 192 window, where the box stands.
            foreach (var ground in new[] { null, darkness })
            {
                WeatherEffectUtils.ApplyTerrainColorTexture(ground, default);
                yield return robot.Frames(3);
                using var picture = Screenshot.Take();
                seen.Add(picture.GetPixel(54, 96));
            }

            // The ground texture is shared state outside this test. It is put back before the
            // black texture is disposed at the end of the script.
            WeatherEffectUtils.ApplyDefaultTerrainColorTexture();
        }
    }

    /// <summary>
    /// Of the three requests one is a repeat and one belongs to a layout that is destroyed before
    /// the first tick. One event in three ticks shows that neither adds a rebuild and that the
    /// queue is empty afterwards.
    /// </summary>
    [Fact]
    public void Layouts_are_rebuilt_once_a_frame_however_often_screens_ask()
    {
        var service = new UiRebuildService { MessageHub = Hub, TickProvider = Ticks };
        service.Start();
        var told = 0;
        Hub.Subscribe<UiRebuildService.ForceRebuildLayoutExecuted>(_ => told++);
        var row = Cover().Add(new LinearLayout());
        var gone = Cover().Add(new LinearLayout());
        service.Register([row, gone, row]);
        gone.SceneObject.DestroyNow();
        for (var i = 0; i < 3; i++)
            Ticks.LateUpdateTick();
        Assert.Equal(1, told);
    }

    /// <summary>
    /// Rebuilding the row resizes its child, whose observer registers another layout in the middle
    /// of the pass. The second event shows that this request is neither lost nor merged into the
    /// running pass.
    /// </summary>
    [Fact]
    public void A_layout_that_is_asked_for_while_others_are_rebuilt_has_its_turn_in_the_next_frame()
    {
        var service = new UiRebuildService { MessageHub = Hub, TickProvider = Ticks };
        service.Start();
        var told = 0;
        Hub.Subscribe<UiRebuildService.ForceRebuildLayoutExecuted>(_ => told++);
        var row = Cover().Add(new LinearLayout());
        var late = Cover().Add(new LinearLayout());
        // The odd size makes sure that the layout has something to change, as the observer is told
        // only of a new size.
        new SceneObject("Row", row.SceneObject, new Rectangle { SizeDelta = new Vector2(7, 7) }).Add(new Resized(() => service.Register(late)));
        service.Register(row);
        for (var i = 0; i < 4; i++)
            Ticks.LateUpdateTick();
        Assert.Equal(2, told);
    }

    /// <summary>
    /// Replaces the empty database that the base class has set, so call it before a component asks
    /// for an asset.
    /// </summary>
    private void Use(AssetList list) => Assets.SetAssetProviderAndContainer(
        new CatalogueAssetProvider(Com.Tarvosk.Core.Frontend.CrashReporting.DefaultCrashReporter.GetInstance()), list.CreateDatabase(), null);

    /// <summary>
    /// The drawing is empty because the tests look only at the sprite's name.
    /// </summary>
    private static Sprite Draw(string name) => Sprite.FromSvg(name, """<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8" />"""u8.ToArray());

    private sealed class Resized(Action told) : Component, IResizeObserver
    {
        public void OnResized() => told();
    }
}
