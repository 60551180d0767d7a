/*
 * Checks how a customized figure is put together from loaded parts. The asset service is replaced
 * by Load, which answers at once or queues its callbacks, so a test decides the order of the
 * answers or lets them fail. Figure builds the skeleton and its view, Model builds the parts that
 * Load hands out, and the tests look at the renderers, materials and bones that result.
 */
namespace Pallmere.Game.Tests;

public class CharacterCustomizationTests : UiStage
{
    private static readonly Color Tone = new(0.9f, 0.7f, 0.6f);
    private static readonly Color Red = new(1, 0, 0);

    /// <summary>
    /// Holds the load calls in the order they came, with the callbacks that answer them; stays
    /// empty while _answersAtOnce is set.
    /// </summary>
    private readonly List<(Key Key, Action Arrive, Action Fail)> _requests = [];
    private readonly List<int> _partsWhenLoaded = [];
    /// <summary>
    /// Has to be set before Figure is called, since adding the view already starts the loading.
    /// </summary>
    private bool _answersAtOnce;

    public CharacterCustomizationTests() => Services.Add(Answers.Of<IAssetService>(("LoadAsset", Load)));

    [Theory]
    [InlineData(true, "at once")]
    [InlineData(true, "last first")]
    [InlineData(false, "in order")]
    public void A_figure_is_whole_when_it_says_so_in_whatever_order_the_answers_come(bool isFemale, string order)
    {
        _answersAtOnce = order == "at once";
        var view = Figure(isFemale);
        // Gets one entry per event, so [3] means a single event with costume, skin and bun in
        // place. The replaced HairStyleStandard is not counted.
        view.OnAllAssetsLoaded += () => _partsWhenLoaded.Add(view.SceneObject.GetAllInChildren<Renderer>()
            .Count(part => part.SceneObject.Parent!.Name != "HairStyleStandard"));
        view.ApplyCustomizationSet(view.GetCurrentCustomization() with { HairStyle = Key.HairStyleBun });
        if (order == "last first")
            _requests.Reverse();
        _requests.ForEach(request => request.Arrive());

        Assert.Equal([3], _partsWhenLoaded);
        var skin = Part(view, "Skin");
        // The skin tone goes to _ColorR; _ColorB takes the lips colour for a woman and the goatee
        // colour for a man.
        Assert.Equal((Tone, isFemale ? Red : Color.Black),
            ((Color)skin.Material!.Values.Get("_ColorR"), (Color)skin.Material.Values.Get("_ColorB")));
        Assert.Equal(Red, (Color)Part(view, "HairStyleBun").Material!.Values.Get("_ColorR"));
        // The model's Head bone is swapped for the figure's bone of that name; its Tail has no
        // counterpart and becomes the root.
        Assert.Equal([view.HeadBone, view.RootBone], skin.Bones);
    }

    [Fact]
    public void A_pass_ends_even_when_nothing_can_be_loaded()
    {
        var view = Figure(true);
        view.OnAllAssetsLoaded += () => _partsWhenLoaded.Add(0);
        // Count is read anew on each round, so requests that a failure adds are failed as well.
        for (var i = 0; i < _requests.Count; i++)
            _requests[i].Fail();

        Assert.Equal((10, 1), (_requests.Count, _partsWhenLoaded.Count));
    }

    [Fact]
    public void A_previewed_hair_colour_brings_its_hair_style_and_switching_off_undresses()
    {
        _answersAtOnce = true;
        // The wardrobe takes whatever key it is given as the hair style. HairStyleShort gets here
        // through the colour's CustomizationOverridesForPreviewWindows, which Load fills in.
        var wardrobe = Answers.Of<IZoneCharacterCustomizationDataProvider>(
            ("GetCustomizationGroupForItem", _ => ZoneTypeNames.Group.HairColor),
            ("GetAlteredCustomization", given => (ZonePlayerCustomizationState)given[0]! with { HairStyle = (Key)given[1]! }));
        Services.Add(new InfoService { Player = Answers.Of<IZonePlayerInfo>(("Customization", _ => wardrobe)) });
        var view = Figure(true);

        view.ApplyCustomizationSet(view.GetCurrentCustomization(), Key.HairColor_Natural_06);
        var dye = Part(view, "HairStyleShort").Material;
        view.Enabled = false;

        Assert.Empty(view.SceneObject.GetAllInChildren<Renderer>());
        Assert.False(dye.IsAlive());
    }

    [Fact]
    public void Both_figures_of_the_choice_wear_the_players_look_and_each_hat_goes_with_its_own_head()
    {
        _answersAtOnce = true;
        var woman = Figure(true);
        var man = Figure(false);
        var look = woman.GetCurrentCustomization() with { HairStyle = Key.HairStyleCurls };
        var wardrobe = Answers.Of<IZoneCharacterCustomizationDataProvider>(("Customization", _ => look));
        Services.Add(new InfoService { Player = Answers.Of<IZonePlayerInfo>(("Customization", _ => wardrobe)) });

        new SceneObject().Add(new GenderSelectionSceneView { FemaleCharacter = woman, MaleCharacter = man });
        // Moving just the man's head tells the two apart: his hat must follow to (1, 2, 3) while
        // hers stays at the origin.
        man.HeadBone.Position = new(1, 2, 3);
        Frame.Step();

        Assert.Equal((look, look with { IsFemale = false }), (woman.GetCurrentCustomization(), man.GetCurrentCustomization()));
        Assert.Equal([Vector3.Zero, new(1, 2, 3)],
            new[] { woman, man }.Select(figure => figure.SceneObject.GetInChildren<CustomizationAttachment>()!.Transform.Position));
    }

    [Fact]
    public void A_combined_rig_shares_one_skeleton_and_gives_the_parts_their_own_back()
    {
        var body = new SceneObject();
        var root = Bones(body);
        var part = Model("Coat").Instantiate(body).GetInChildren<SkinnedMeshRenderer>()!;
        // Kept before the rig is added, because the rig replaces the part's bones and has to give
        // these back when it is disabled.
        var own = part.Bones;

        var rig = body.Add(new CombinedCharacterRig { RootBone = root.Transform, RestoreOriginalRootBoneWhenDisabled = true });
        Assert.Equal([root.Find("Head")!.Transform, root.Transform], part.Bones);
        // Tail has no match in the body, so it is reported here and the root takes its place in
        // the part's bones.
        Assert.Equal([(part.Transform, own[1])], rig.GetNonMatchingBones());
        Assert.False(own[0].SceneObject.IsActive);

        rig.Enabled = false;
        Assert.True(part.Bones == own && own[0].SceneObject.IsActive);
    }

    /// <summary>
    /// The inner object is the root and the head its child, so Parent leads back to the root, which
    /// is returned.
    /// </summary>
    private static SceneObject Bones(SceneObject owner) => new SceneObject("Head", new SceneObject("Root", owner)).Parent!;

    private static SkinnedMeshRenderer Part(CharacterCustomizationView view, string name) =>
        view.SceneObject.GetAllInChildren<SkinnedMeshRenderer>().Single(part => part.SceneObject.Parent!.Name == name);

    /// <summary>
    /// Builds a fresh model on each Instantiate. The model is named after its key, by which Part
    /// finds it, and its Tail bone has no match in a skeleton made by Bones. Only the curls carry a
    /// hat.
    /// </summary>
    private static Template Model(string name) => new(() =>
    {
        var model = new SceneObject(name);
        var root = Bones(model);
        new SceneObject("Mesh", model).Add(new SkinnedMeshRenderer
        {
            RootBone = root.Transform, Bones = [root.Find("Head")!.Transform, new SceneObject("Tail", root).Transform],
            Material = new Material(),
        });
        if (name == nameof(Key.HairStyleCurls))
            new SceneObject("Hat", model).Add(new CustomizationAttachment { SlotToAttachTo = AttachmentSlot.Head });
        return model;
    });

    private static CharacterCustomizationView Figure(bool isFemale)
    {
        var body = new SceneObject();
        var root = Bones(body);
        return body.Add(new CharacterCustomizationView
        {
            IsFemale = isFemale, RootBone = root.Transform, ChestBone = root.Transform, HeadBone = root.Find("Head")!.Transform,
        });
    }

    /// <summary>
    /// Answers a LoadAsset call: argument 0 is the key, 2 the success callback and 4 the failure
    /// callback. A key without an arm of its own yields a hair style, and the config has to fit the
    /// callback's parameter, which DynamicInvoke checks only at run time.
    /// </summary>
    private object? Load(object?[] arguments)
    {
        var key = (Key)arguments[0]!;
        CharacterConfig config = key switch
        {
            Key.OutfitStandard => new CharacterOutfitConfig { OutfitAsset = Model("Costume"), SkinAsset = Model("Skin") },
            Key.SkinTone01 => new CharacterSkinToneConfig { Color = Tone },
            Key.HairColor_Natural_06 => new CharacterHairColorConfig
            {
                Color = Red, CustomizationOverridesForPreviewWindows = [Key.HairStyleShort],
            },
            Key.FaceStandard => new CharacterFaceConfig { LipsColor = Red, GoateeColor = Color.Black },
            _ => new CharacterHairStyleConfig { HairAsset = Model(key.ToString()) },
        };
        void Arrive() => ((Delegate)arguments[2]!).DynamicInvoke(config);
        if (_answersAtOnce)
            Arrive();
        else
            _requests.Add((key, Arrive, (Action)arguments[4]!));
        return null;
    }
}
