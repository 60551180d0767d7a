namespace Pallmere.Content.Farm;

using static Palette;

public static class MerchantModels
{
    /// <summary>A wagon that is closed in step 0 and open in step 1.</summary>
    public static ModelKit PedlarWagon { get; } = ModelKit.InSteps(9, 6, 1, static step => new Sculptor()
        .Paint(Teal, Shallows).Block(new(0.3f, 0.6f, 0.2f), new(2.7f, 1.5f, 1.4f), top: 1.08f)
        .Paint(Amber, Corn).Block(new(0.3f, 0.55f, 0.2f), new(2.85f, 0.14f, 1.5f))
        .Paint(Brick, Poppy).At(new(0.3f, 2.05f, 0.2f), new(0, 90, 0), new(1, 0.6f, 1), static s => s.Arch(default, 1.85f, 1, 3.3f))
        .Times(4, static (s, i) => s.Wheel(new(i / 2 * 1.7f - 0.55f, 0.48f, i % 2 * 1.66f - 0.63f), 0.48f, Brick))
        .Paint(Timber).Times(2, static (s, i) => s.Rod(new(-1, 0.62f, i * 0.8f - 0.2f), new(-2.2f, 0.1f, i * 0.8f - 0.2f), 0.05f))
        .Paint(Corn).Facing(new(-1.12f, 0.72f, 0.2f), 90, static s => s.Arch(default, 0.6f, 1.15f, 0.14f))
        .Paint(Iron).Post(new(1.3f, 2.4f, 0.4f), 0.09f, 0.09f, 0.6f, 6).Post(new(1.3f, 3, 0.4f), 0.2f, 0, 0.16f, 6)
        .Glow(step * 0.7f)
        .Paint(step == 0 ? Plum : Amber, step == 0 ? Lavender : Lamp).Box(new(0.3f, 1.5f, -0.54f), new(1.8f, 0.8f, 0.1f))
        .Glow(0)
        .When(step == 0, static s => s.Paint(Gold).Star(new(0.3f, 1.5f, -0.6f), 0.3f, 0.13f, 5, 0.1f))
        .When(step == 1, static s => s.Awning(new(0.3f, 2.2f, -0.65f), 2.3f, 0.6f, Plum)
            .Paint(Palette.Plank).Box(new(0.3f, 1.05f, -0.85f), new(2, 0.07f, 0.6f))
            .Put(Tools.WateringCan(), new(-0.35f, 1.09f, -0.9f)).Put(Tools.Basket(Plum), new(0.95f, 1.09f, -0.9f))
            .Put(TreasureModels.GiftBox.Shape(0), new(0.35f, 1.09f, -0.9f), 15, 0.45f)
            .Sack(new(1.9f, 0, -1), Poppy)
            .Case(new(-1.45f, 0, -1), 0.55f, 20)));

    /// <summary>Returns an animator that shows step 1 of the stall while its parameter is set, and step 0 otherwise.</summary>
    public static Animator Shutter(ModelKit kit, string parameter)
    {
        var stand = new SceneObject(kit.Name);
        SceneObject[] looks = [kit.Make(0), kit.Make(1)];
        foreach (var look in looks)
            look.SetParent(stand, keepWorldPlacement: false);
        looks[1].ActiveSelf = false;
        return stand.Add(new Animator { States = [Showing("Shut", 0), Showing("Open", 1)] });

        AnimatorState Showing(string name, int step) => new()
        {
            Name = name,
            Conditions = [new AnimatorCondition(parameter, step)],
            Fade = 0,
            Clip = new AnimationClip
            {
                Length = 1,
                Loops = true,
                Movement = (_, _) =>
                {
                    looks[0].ActiveSelf = step == 0;
                    looks[1].ActiveSelf = step == 1;
                },
            },
        };
    }
}
