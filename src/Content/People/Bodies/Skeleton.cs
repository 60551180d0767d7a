namespace Pallmere.Content.People;

/// <summary>The bones that all people share. At rest they face +z, and their limbs hang straight down.</summary>
public static class Skeleton
{
    public const string Root = "Root";
    public const string Hips = "Hips";
    public const string Chest = "Chest";
    public const string Head = "Head";

    public const float UpperArmLength = 0.22f;
    public const float ForearmLength = 0.21f;
    public const float ThighLength = 0.27f;
    public const float ShinLength = 0.27f;
    public const float AnkleHeight = 0.1f;

    public static readonly Vector3 HipsJoint = new(0, ThighLength + ShinLength + AnkleHeight, 0);

    public static readonly Side Right = new("R", 1);
    public static readonly Side Left = new("L", -1);

    /// <summary>Adds the bones as children of the object and returns their root.</summary>
    public static SceneObject AddTo(SceneObject owner)
    {
        var root = new SceneObject(Root, owner);
        var hips = Bone(Hips, root, HipsJoint);
        var chest = Bone(Chest, hips, new Vector3(0, 0.12f, 0));
        Bone(Head, chest, new Vector3(0, 0.41f, 0));
        foreach (var side in new[] { Right, Left })
        {
            Bone(side.Hand, Bone(side.Forearm, Bone(side.UpperArm, chest, side.Shoulder), Down(UpperArmLength)), Down(ForearmLength));
            Bone(side.Foot, Bone(side.Shin, Bone(side.Thigh, hips, side.Hip), Down(ThighLength)), Down(ShinLength));
        }

        return root;
    }

    public static Vector3 Down(float length) => new(0, -length, 0);

    private static SceneObject Bone(string name, SceneObject parent, Vector3 joint) =>
        new(name, parent) { Transform = { LocalPosition = joint } };
}
