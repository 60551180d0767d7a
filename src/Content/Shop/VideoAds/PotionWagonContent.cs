using Key = Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Content.Shop;

using static Palette;

public static class PotionWagonContent
{
    private const float SignScale = 0.006f;

    private static readonly Color[] Brews = [Poppy, Leaf, Cornflower, Corn];

    /// <summary>Under its cloth, and with its bottles out.</summary>
    public static ModelKit Wagon { get; } = ModelKit.InSteps(5, 3, 1, static step => new Sculptor()
        .Paint(Plum, Lavender).Block(new(0.1f, 0.45f, 0), new(1.7f, 0.5f, 0.95f))
        .Paint(Amber, Corn).Block(new(0.1f, 0.95f, 0), new(1.85f, 0.07f, 1.1f))
        .Times(2, static (s, i) => s.Wheel(new(0.3f, 0.45f, i * 1.14f - 0.57f), 0.45f, Brick))
        .Paint(Timber).Times(2, static (s, i) => s.Rod(new(-0.7f, 0.55f, i * 0.7f - 0.35f), new(-1.2f, 0.05f, i * 0.7f - 0.35f), 0.04f))
        .Times(2, static (s, i) => s.Post(new(i * 1.6f - 0.7f, 1, 0.45f), 0.04f, 0.04f, 1.1f, 5))
        .Awning(new(0.1f, 2.15f, 0.55f), 1.9f, 0.8f, Teal)
        .When(step == 0, static s => s.Paint(Straw, Cream).Block(new(0.1f, 1.02f, 0), new(1.6f, 0.45f, 0.9f), top: 0.8f))
        .When(step == 1, static s => s.Times(Brews.Length, static (s, i) => s
            .Glow(0.5f).Paint(Brews[i]).Ball(new(i * 0.4f - 0.5f, 1.18f, i % 2 * 0.25f - 0.3f), 0.18f, 1).Glow(0)
            .Paint(Cream).Post(new(i * 0.4f - 0.5f, 1.32f, i % 2 * 0.25f - 0.3f), 0.05f, 0.06f, 0.2f, 5))));

    internal static void AddTo(ContentBuilder content)
    {
        content.Objects.Add(Key.PotionWagon, Build);
        content.Objects.SetKind(Key.PotionWagon, static subject => ObjectKinds.Standing(new PotionWagonStateChart
        {
            OverlayPosition = ObjectKinds.TopOf(subject),
            IsAvailable = ObjectKinds.Opens("VideoAdCampaignView"),
            IsClosed = ObjectKinds.Says("PotionWagon.closed"),
        }));
    }

    private static SceneObject Build()
    {
        var shutter = MerchantModels.Shutter(Wagon, "IsActive");
        var sign = new SceneObject("Countdown", shutter.SceneObject, new Rectangle()) { ActiveSelf = false };
        sign.Add(new UiCanvas { RenderMode = RenderMode.WorldSpace });
        (sign.Transform.LocalPosition, sign.Transform.LocalRotation) = (new Vector3(0.1f, 2.6f, 0), Rotation.Euler(35, 45, 0));
        sign.Transform.LocalScale = new Vector3(SignScale);
        var timer = UiTemplates.Find("PotionWagonTimer")!.Template.Instantiate(sign).Get<TimerWithColor>()!;
        sign.SetLayerOfSubtree(Layers.Default);
        return shutter.SceneObject.Add(new PotionWagonView { Animator = shutter, TimerPanel = sign, Timer = timer }).SceneObject;
    }
}
