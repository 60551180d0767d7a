using static Pallmere.Content.People.Skeleton;

namespace Pallmere.Content.People;

/// <summary>
/// The pose of a person, defined by the positions of the hands and feet. Elbows and knees are calculated from them, so that the feet stay
/// on the ground and both hands stay on the handle. Rotations are in degrees: x leans forwards, y turns right, and z leans left.
/// </summary>
internal record struct Stance
{
    public static readonly Stance Standing = new()
    {
        Shift = new Vector3(0, -0.004f, 0),
        RightHand = new Vector3(0.3f, -0.1f, 0.03f),
        LeftHand = new Vector3(-0.3f, -0.1f, 0.03f),
        Tool = new Vector3(65, 8, 0),
    };

    private const float ElbowsOut = 28;

    /// <summary>The movement of the hips.</summary>
    public Vector3 Shift;
    public Vector3 Hips;
    public Vector3 Chest;
    public Vector3 Head;

    /// <summary>The position relative to the chest's joint. The shoulders are 0.31 above this joint, and an arm is 0.43 long.</summary>
    public Vector3 RightHand;
    public Vector3 LeftHand;

    /// <summary>The rotation of the tool relative to the chest. At zero the handle points up and the edge points forwards.</summary>
    public Vector3 Tool;

    /// <summary>The rotation about the handle. At -90 the edge of a tool that points forwards faces left.</summary>
    public float Roll;

    /// <summary>
    /// The position of the left hand on the handle, relative to the right hand. At 0 the left hand doesn't hold the tool.
    /// </summary>
    public float Grip;

    /// <summary>The movement of the foot from its position at rest.</summary>
    public Vector3 RightFoot;
    public Vector3 LeftFoot;

    /// <summary>How far the right and the left toes point down.</summary>
    public Vector2 Toes;

    public static Stance Lerp(in Stance a, in Stance b, float share) => new()
    {
        Shift = Vector3.Lerp(a.Shift, b.Shift, share),
        Hips = Vector3.Lerp(a.Hips, b.Hips, share),
        Chest = Vector3.Lerp(a.Chest, b.Chest, share),
        Head = Vector3.Lerp(a.Head, b.Head, share),
        RightHand = Vector3.Lerp(a.RightHand, b.RightHand, share),
        LeftHand = Vector3.Lerp(a.LeftHand, b.LeftHand, share),
        Tool = Vector3.Lerp(a.Tool, b.Tool, share),
        Roll = float.Lerp(a.Roll, b.Roll, share),
        Grip = float.Lerp(a.Grip, b.Grip, share),
        RightFoot = Vector3.Lerp(a.RightFoot, b.RightFoot, share),
        LeftFoot = Vector3.Lerp(a.LeftFoot, b.LeftFoot, share),
        Toes = Vector2.Lerp(a.Toes, b.Toes, share),
    };

    public readonly void Show(Pose pose)
    {
        pose.Move(Skeleton.Hips, Shift.X, Shift.Y, Shift.Z).Turn(Skeleton.Hips, Rotation.Euler(Hips))
            .Turn(Skeleton.Chest, Rotation.Euler(Chest)).Turn(Skeleton.Head, Rotation.Euler(Head));
        ShowArms(pose);
        ShowLeg(pose, Right, RightFoot, Toes.X);
        ShowLeg(pose, Left, LeftFoot, Toes.Y);
    }

    public readonly void ShowArms(Pose pose)
    {
        var tool = Rotation.Euler(Tool) * Rotation.Euler(0, Roll, 0);
        ShowArm(pose, Right, RightHand, tool);
        ShowArm(pose, Left, Grip == 0 ? LeftHand : RightHand + tool.Rotate(Vector3.UnitY * Grip), Quaternion.Identity);
    }

    private static void ShowArm(Pose pose, Side side, Vector3 hand, Quaternion held)
    {
        var (shoulder, elbow) = Reach(hand - side.Shoulder, UpperArmLength, ForearmLength, -1, -ElbowsOut * side.Sign);
        pose.Turn(side.UpperArm, shoulder).Turn(side.Forearm, elbow).Turn(side.Hand, Quaternion.Inverse(shoulder * elbow) * held);
    }

    /// <summary>Returns the rotations of the two joints of a limb that move its end to the target, or as near to it as possible.</summary>
    private static (Quaternion Upper, Quaternion Lower) Reach(Vector3 target, float upper, float lower, float bendSign, float swivel)
    {
        var cosine = (target.LengthSquared() - upper * upper - lower * lower) / (2 * upper * lower);
        var bend = Rotation.Euler(bendSign * float.RadiansToDegrees(MathF.Acos(Math.Clamp(cosine, -0.9f, 1))), 0, 0);
        var end = Down(upper) + bend.Rotate(Down(lower));
        return (Rotation.FromTo(Down(1), target) * Rotation.Euler(0, swivel, 0) * Rotation.FromTo(end, Down(1)), bend);
    }

    private readonly void ShowLeg(Pose pose, Side side, Vector3 foot, float toes)
    {
        var hips = Rotation.Euler(Hips);
        var ankle = side.Hip + new Vector3(0, AnkleHeight, 0) + foot;
        var (hip, knee) = Reach(Quaternion.Inverse(hips).Rotate(ankle - HipsJoint - Shift) - side.Hip, ThighLength, ShinLength, 1, 0);
        pose.Turn(side.Thigh, hip).Turn(side.Shin, knee)
            .Turn(side.Foot, Quaternion.Inverse(hips * hip * knee) * Rotation.Euler(toes, 5 * side.Sign, 0));
    }
}
