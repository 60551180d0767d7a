using Pallmere.Shared.Characters;

namespace Pallmere.Content.People;

/// <summary>Adds the components to a body that it needs in the world.</summary>
public static class CharacterViews
{
    private static readonly CharacterToolsConfig Tools = new()
    {
        Tools = [.. HandTools.All.Select(static tool => new CharacterToolsConfig.ToolConfiguration(tool.Key, tool.Value))],
    };

    public static SceneObject Human(SceneObject body)
    {
        var head = Attentive(body);
        var face = body.Find(Skeleton.Head)!;
        var own = face.Add(new LookAtTarget { Offset = head.EyeCenter.LocalPosition, Priority = LookAtTargetPriority.High });
        body.Add(new PickRandomLookAtTarget { Controller = head, OwnTarget = own });
        body.Find(Skeleton.Chest)!.Add(new WeatherAttachmentSlot { SlotKey = Flurries.AroundTheNeck });
        body.Add(new CapsuleCollider { Center = new(0, 0.8f, 0), Radius = 0.3f, Height = 1.6f, IsTrigger = true, EntersTriggers = true });
        return Handy(body, isOnGround: true);
    }

    public static SceneObject Animal(SceneObject body, AnimalClips clips)
    {
        body.Add(new AiAgentView { Animator = body.Add(clips.NewAnimator()) });
        body.Add(new LookAtTarget { Offset = new(0, 2 * clips.LegLength, 0), Priority = LookAtTargetPriority.High });
        return body;
    }

    /// <summary>Lets a body hold tools.</summary>
    public static SceneObject Handy(SceneObject body, bool isOnGround)
    {
        body.Add(new AiAgentView
        {
            Animator = body.Get<Animator>()!,
            AnimationEventTrigger = body.Get<AnimatorEventTrigger>(),
            ToolAttachment = body.Find(Skeleton.Right.Hand),
            ToolConfig = Tools,
            PlaceFeetOnGround = isOnGround,
        });
        return body;
    }

    /// <summary>Lets a body turn its head, and its shoulders a little as well, as far as is comfortable to watch.</summary>
    public static LookAtTargetController Attentive(SceneObject body)
    {
        var head = body.Find(Skeleton.Head)!;
        var eyes = new SceneObject("Eyes", head) { Transform = { LocalPosition = new(0, 0.2f, 0.1f) } };
        return body.Add(new LookAtTargetController
        {
            Animator = body.Get<Animator>()!,
            EyeCenter = eyes.Transform,
            Constraints =
            [
                body.Find(Skeleton.Chest)!.Add(
                    new LimitedLookAtConstraint { Weight = 0.3f, XAngleLimit = 10, YAngleLimit = 60, Damping = 0.3f }),
                head.Add(new LimitedLookAtConstraint { XAngleLimit = 40, YAngleLimit = 70, Damping = 0.18f }),
            ],
        });
    }
}
