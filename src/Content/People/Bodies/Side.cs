namespace Pallmere.Content.People;

/// <summary>The bones of one arm and one leg.</summary>
public sealed class Side(string letter, float sign)
{
    /// <summary>The side: 1 for right, -1 for left.</summary>
    public float Sign => sign;

    public string UpperArm { get; } = "UpperArm" + letter;

    public string Forearm { get; } = "Forearm" + letter;

    /// <summary>
    /// The name of the point in the middle of the hand. The handle of a tool runs along its y axis, and the edge faces along its z axis.
    /// </summary>
    public string Hand { get; } = "Hand" + letter;

    public string Thigh { get; } = "Thigh" + letter;

    public string Shin { get; } = "Shin" + letter;

    public string Foot { get; } = "Foot" + letter;

    /// <summary>The position of the shoulder relative to the chest.</summary>
    public Vector3 Shoulder => new(0.235f * sign, 0.31f, 0);

    /// <summary>The position of the leg's joint relative to the hips.</summary>
    public Vector3 Hip => new(0.1f * sign, 0, 0);
}
