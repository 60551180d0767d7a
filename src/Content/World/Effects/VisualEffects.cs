/*
 * Defines the particle effects as static fields and keeps a template for each, so that other code
 * can refer to an effect by its definition. Define combines one or more sprays into a template and
 * stores it under the new definition; helpers such as Falling and Drifting make the sprays by
 * pairing an emission with a material, gravity and drag. AddToCatalogue registers the templates
 * under their GUIDs, while TemplateOf and Lasting use them directly. The order of the fields
 * matters: the dictionary, curves and base emissions must be initialised before the effects that
 * use them.
 */
using static Pallmere.Content.Art.Palette;

namespace Pallmere.Content.World;

/// <summary>
/// The particle effects of the game. They are shown by publishing <c>VisualEffects.Dust.At(place)</c> or <c>.On(transform)</c>.
/// </summary>
public static class VisualEffects
{
    /// <summary>
    /// Static fields are initialised from top to bottom and Define writes here, so this must stay
    /// above the first effect. Below it, the dictionary would still be null.
    /// </summary>
    private static readonly Dictionary<VisualEffectDefinition, Template> Templates = [];

    /// <summary>
    /// Each pair is a point in a particle's life, from 0 to 1, and a value: here full size until
    /// 0.7, then down to nothing.
    /// </summary>
    private static readonly KeyCurve Shrinks = KeyCurve.Linear((0, 1), (0.7f, 1), (1, 0));
    private static readonly KeyCurve Twinkles = KeyCurve.Smooth((0, 0), (0.25f, 1), (1, 0));
    private static readonly KeyCurve Swells = KeyCurve.Linear((0, 0.35f), (0.25f, 0.8f), (1, 1.2f));
    /// <summary>
    /// Spray uses this for opacity with the misty material only; solid particles get no opacity
    /// curve there.
    /// </summary>
    private static readonly KeyCurve Fades = KeyCurve.Linear((0, 0.85f), (0.4f, 0.7f), (1, 0));
    private static readonly Vector3 Tumbling = new(600);

    /// <summary>
    /// A base for with expressions, which copy it and replace only what they name. It sets no size
    /// or colours, so each effect must give both.
    /// </summary>
    private static readonly Emission Debris = new()
    {
        Burst = 10, Lifetime = (0.45f, 0.7f), Speed = (2, 3.8f), Spread = (15, 70), Spin = Tumbling,
    };
    /// <summary>
    /// This base leaves out the burst and the size. Its spread of 50 to 90 keeps dust low, since a
    /// larger angle is further from straight up.
    /// </summary>
    private static readonly Emission Cloud = new()
    {
        Lifetime = (0.5f, 0.8f), Speed = (0.7f, 1.4f), Spread = (50, 90), Spin = new(40), Colors = [Sand, Cream],
    };

    public static readonly VisualEffectDefinition Chips = Define("Chips",
        Falling(Specks.Chip, Debris with { Size = (0.1f, 0.19f), Colors = [Straw, Plank, Cream, Timber] }),
        Drifting(Cloud with { Burst = 3, Size = (0.16f, 0.26f), Lifetime = (0.25f, 0.4f) }));

    public static readonly VisualEffectDefinition Pebbles = Define("Pebbles",
        Falling(Specks.Lump, Debris with { Size = (0.07f, 0.15f), Colors = [Stone, Granite] }),
        Glinting(new() { Burst = 4, Lifetime = (0.15f, 0.3f), Speed = (2, 4), Spread = (0, 80), Size = (0.18f, 0.3f), Colors = [Lamp] }),
        Drifting(Cloud with { Burst = 3, Size = (0.2f, 0.3f) }));

    public static readonly VisualEffectDefinition Clods = Define("Clods",
        Falling(Specks.Lump, Debris with { Speed = (1.6f, 3), Spread = (5, 45), Size = (0.07f, 0.16f), Colors = [Soil, Furrow] }));

    public static readonly VisualEffectDefinition Seeds = Define("Seeds",
        Falling(Specks.Lump,
            Debris with { Burst = 14, Speed = (0.8f, 1.8f), Spread = (30, 90), Size = (0.04f, 0.06f), Colors = [Wheat, Straw] }));

    public static readonly VisualEffectDefinition Leaves = Define("Leaves",
        Fluttering(Specks.Leaf,
            Debris with { Burst = 12, Lifetime = (0.7f, 1.1f), Size = (0.16f, 0.26f), Area = new(0.3f), Colors = [Leaf, Sprout, Moss] }));

    public static readonly VisualEffectDefinition Chaff = Define("Chaff",
        Fluttering(Specks.Chip,
            Debris with { Burst = 18, Speed = (3, 6), Size = (0.1f, 0.2f), Area = new(1.4f, 0.8f, 1.4f), Colors = [Wheat, Straw, Corn] }));

    /// <summary>The effect around a building with a size of about three units when a construction step is finished.</summary>
    public static readonly VisualEffectDefinition Raising = Define("Raising",
        Drifting(Cloud with { Burst = 22, Lifetime = (0.7f, 1.2f), Size = (0.6f, 1.1f), Area = new(3, 1.5f, 3) }),
        Falling(Specks.Chip,
            Debris with { Burst = 16, Speed = (3, 6), Size = (0.12f, 0.22f), Area = new(2.5f), Colors = [Straw, Plank, Timber] }));

    public static readonly VisualEffectDefinition Dust = Define("Dust", Drifting(Cloud with { Burst = 7, Size = (0.22f, 0.4f) }));

    /// <summary>The dust below an object that is placed, for footprints of 1, 3, 5 and 7 cells.</summary>
    public static readonly VisualEffectDefinition[] SetDown =
    [
        .. ((int[])[1, 3, 5, 7]).Select(cells => Define($"Set down {cells}", Drifting(Cloud with
        {
            Burst = 6 + 5 * cells, Speed = (2, 3 + cells * 0.5f), Spread = (75, 90), Size = (0.35f, 0.5f + cells * 0.08f),
            Area = new(cells * 0.55f, 0.1f, cells * 0.55f),
        }))),
    ];

    public static readonly VisualEffectDefinition Sparkle = Define("Sparkle", Glinting(new()
    {
        Burst = 4, PerSecond = 12, Lifetime = (0.5f, 0.9f), Speed = (0.8f, 1.8f), Spread = (0, 40), Size = (0.2f, 0.38f),
        Area = new(0.9f, 0.6f, 0.9f), Spin = new(0, 200, 0), Colors = [Lamp, Daisy, Corn],
    }));

    /// <summary>An effect that rises high enough to be visible above the fog.</summary>
    public static readonly VisualEffectDefinition HiddenTreasure = Define("HiddenTreasure", Glinting(new()
    {
        Burst = 1, PerSecond = 5, Lifetime = (1.8f, 2.6f), Speed = (5, 8), Spread = (0, 14), Size = (0.6f, 1),
        Area = new(0.9f, 0.6f, 0.9f), Spin = new(0, 120, 0), Colors = [Corn, Lamp],
    }));

    /// <summary>
    /// A ring lives for 0.8, but a new one comes about every 0.45 (1 / 2.2), so the rings overlap.
    /// </summary>
    public static readonly VisualEffectDefinition Splash = Define("Splash",
        Falling(Specks.Puff, Debris with { Burst = 18, Spread = (8, 32), Size = (0.07f, 0.16f), Colors = [Shallows, Daisy] }),
        Spreading(new() { Burst = 1, PerSecond = 2.2f, Lifetime = (0.8f, 0.8f), Size = (1.4f, 1.4f), Colors = [Daisy] }, Swells));

    public static readonly VisualEffectDefinition Smoke = Define("Smoke", Drifting(Cloud with
    {
        Burst = 2,
        PerSecond = 7,
        Lifetime = (1.3f, 2),
        Spread = (0, 25),
        Size = (0.45f, 0.75f),
        Colors = [Stone, Wool],
    }, rise: 2.6f));

    /// <summary>
    /// The flames are written out because no helper has their values: a gravity of -3 lifts them,
    /// and a drag of 6 soon slows their fast start. They are gone by 0.5, while the smoke lasts for
    /// up to 1.5.
    /// </summary>
    public static readonly VisualEffectDefinition Explosion = Define("Explosion",
        new(Specks.Flame, Materials.Solid, Twinkles, Gravity: -3, Drag: 6,
            Cloud with
            {
                Burst = 12,
                Lifetime = (0.3f, 0.5f),
                Speed = (2, 6),
                Spread = (0, 85),
                Size = (0.7f, 1.2f),
                Colors = [Corn, Carrot, Tomato],
            }),
        Drifting(Cloud with
        {
            Burst = 14,
            Lifetime = (0.9f, 1.5f),
            Speed = (2.5f, 5.5f),
            Spread = (10, 90),
            Size = (0.6f, 1.1f),
            Colors = [Granite, Stone, Sand],
        }, rise: 2),
        Falling(Specks.Lump, Debris with
        {
            Burst = 18,
            Lifetime = (0.8f, 1.1f),
            Speed = (4, 7),
            Size = (0.1f, 0.24f),
            Colors = [Granite, Soil],
        }),
        Spreading(new() { Burst = 1, Lifetime = (0.35f, 0.35f), Size = (4, 4), Colors = [Cream] }, Swells));

    public static readonly VisualEffectDefinition Confetti = Define("Confetti", Fluttering(Specks.Slip, Debris with
    {
        Burst = 70,
        Lifetime = (1.5f, 2.3f),
        Speed = (5, 11),
        Spread = (0, 32),
        Size = (0.12f, 0.18f),
        Colors = [Poppy, Corn, Cornflower, Sprout, Blossom, Daisy],
    }));

    /// <summary>A ring that closes around the point that was clicked.</summary>
    public static readonly VisualEffectDefinition WalkMarker = Define("Walk marker",
        Spreading(new() { Burst = 1, Lifetime = (0.6f, 0.6f), Colors = [Daisy] }, KeyCurve.Linear((0, 1.2f), (0.3f, 0.7f), (1, 0.45f))),
        Spreading(new() { Burst = 1, Lifetime = (0.6f, 0.6f), Colors = [Corn] }, KeyCurve.Linear((0, 0.1f), (0.3f, 0.35f), (1, 0.2f))));

    public static IReadOnlyCollection<VisualEffectDefinition> All => Templates.Keys;

    /// <summary>
    /// Returns the template for code that keeps its own copy of an effect. It plays once when it is created, unless its particle system is
    /// set to loop.
    /// </summary>
    public static Template TemplateOf(VisualEffectDefinition effect) => Templates[effect];

    /// <summary>Adds an effect to a model. It is inactive at first and repeats while its object is active.</summary>
    public static ParticleSystem Lasting(VisualEffectDefinition effect, SceneObject parent)
    {
        var particles = Templates[effect].Instantiate(parent).Get<ParticleSystem>()!;
        // Switched off so that the effect waits until its owner activates it; PlaysOnEnable then
        // starts it each time.
        particles.SceneObject.ActiveSelf = false;
        particles.Loops = true;
        particles.PlaysOnEnable = true;
        return particles;
    }

    /// <summary>
    /// Adds confetti to an element of a screen. It rises from the middle and falls down, once each time that it is activated.
    /// </summary>
    public static SceneObject CanvasConfetti(SceneObject parent)
    {
        var confetti = new SceneObject("Confetti", parent, new Rectangle());
        // The values suit the scale of a canvas, hence speeds up to 2000 and a gravity of 1300,
        // where the confetti in the world has 11 and 3.5. This system is built directly and has no
        // entry in the dictionary.
        confetti.Add(new ParticleSystem
        {
            IsLocal = true, Gravity = 1300, Drag = 2.2f, OpacityOverLife = Shrinks,
            Emission = new()
            {
                Burst = 110, Lifetime = (1.6f, 2.6f), Speed = (500, 2000), Spread = (0, 60), Size = (26, 44), Spin = Tumbling,
                Colors = [Poppy, Corn, Cornflower, Sprout, Blossom, Daisy],
            },
        });
        // Takes the place of the ParticleRenderer that effects in the world get from Spray.
        confetti.Add<ParticleGraphic>();
        return confetti;
    }

    internal static void AddToCatalogue()
    {
        // The key is the GUID that Define made from the name. Each lambda captures its own
        // template, since a foreach variable is new in every iteration.
        foreach (var (effect, template) in Templates)
            Catalogue.Add(effect.ParticleEffectPrefab.GUID!, () => template);
    }

    private static Spray Falling(Func<Sculptor> speck, Emission emission) =>
        new(speck, Materials.Solid, Shrinks, Gravity: 11, Drag: 0.5f, emission);

    /// <summary>
    /// Less than a third of the gravity of Falling and six times its drag, so the specks slow down
    /// quickly and sink gently.
    /// </summary>
    private static Spray Fluttering(Func<Sculptor> speck, Emission emission) =>
        new(speck, Materials.Solid, Shrinks, Gravity: 3.5f, Drag: 3, emission);

    /// <summary>
    /// The rise is negated because positive gravity pulls down: 0.6 becomes a gravity of -0.6, a
    /// slow lift.
    /// </summary>
    private static Spray Drifting(Emission emission, float rise = 0.6f) =>
        new(Specks.Puff, Materials.Misty, Swells, -rise, Drag: 3, emission);

    private static Spray Glinting(Emission emission) => new(Specks.Star, Materials.Solid, Twinkles, Gravity: 0, Drag: 2, emission);

    /// <summary>
    /// The caller gives the size curve, because the rings of a walk marker close while those of a
    /// splash widen.
    /// </summary>
    private static Spray Spreading(Emission emission, KeyCurve size) =>
        new(Specks.Ring, Materials.Misty, size, Gravity: 0, Drag: 0, emission);

    /// <summary>Creates an effect. Its particles always fly upwards, whichever way the tool from which they come is held.</summary>
    private static VisualEffectDefinition Define(string name, Spray first, params Spray[] others)
    {
        // The name also forms the GUID, so it must be unique: two effects with one name would
        // claim the same key in the catalogue.
        var effect = new VisualEffectDefinition
        {
            Name = name, ParticleEffectPrefab = new PrefabAssetReference { GUID = $"Effects/{name}" }, UseRotation = false,
            FollowParent = false,
        };
        // The first spray sits on the root and each further one on a child, since every spray adds
        // its own particle system and renderer.
        Templates[effect] = new Template(() =>
        {
            var root = first.AddTo(new SceneObject(name));
            foreach (var spray in others)
                spray.AddTo(new SceneObject(spray.Speck.Method.Name, root));
            root.Add<VisualEffectView>();
            return root;
        });
        return effect;
    }

    private sealed record Spray(Func<Sculptor> Speck, Material Material, KeyCurve Size, float Gravity, float Drag, Emission Emission)
    {
        public SceneObject AddTo(SceneObject subject)
        {
            // A spray with a steady rate runs for 1, a pure burst for 0.3. One run of Sparkle thus
            // gives 4 stars at once and about 12 more.
            subject.Add(new ParticleSystem
            {
                Emission = Emission, Duration = Emission.PerSecond > 0 ? 1 : 0.3f, Gravity = Gravity, Drag = Drag, SizeOverLife = Size,
                OpacityOverLife = Material == Materials.Misty ? Fades : null,
            });
            // The key is the name of the speck's method, so sprays with the same speck ask for the
            // same mesh. Pass a named method rather than a lambda, to keep the key meaningful.
            subject.Add(new ParticleRenderer
            {
                Mesh = SharedMeshes.Get($"Speck {Speck.Method.Name}", Speck, isOnGround: false), Material = Material,
            });
            return subject;
        }
    }
}
