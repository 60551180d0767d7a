namespace Pallmere.Engine.Tests.Maths;

public class RotationTests
{
    public static TheoryData<Vector3, Vector3, Vector3> Turns => new()
    {
        // degrees, direction before, direction after
        { new(0, 90, 0), Vector3.UnitZ, Vector3.UnitX },
        { new(90, 0, 0), Vector3.UnitZ, -Vector3.UnitY },
        { new(0, 0, 90), Vector3.UnitX, Vector3.UnitY },
        { new(90, 90, 0), Vector3.UnitZ, -Vector3.UnitY },
        { new(90, 90, 0), Vector3.UnitY, Vector3.UnitX },
        { new(0, 90, 90), Vector3.UnitX, Vector3.UnitY },
    };

    [Theory]
    [MemberData(nameof(Turns))]
    public void Euler_angles_turn_about_z_then_x_then_y(Vector3 degrees, Vector3 before, Vector3 after) =>
        Near.Equal(after, Rotation.Euler(degrees).Rotate(before));

    [Theory]
    [InlineData(10, 20, 30)]
    [InlineData(350, 200, 5)]
    [InlineData(90, 40, 0)]
    [InlineData(270, 40, 0)]
    public void Euler_angles_come_back(float x, float y, float z) =>
        Near.Equal(new Vector3(x, y, z), Rotation.Euler(x, y, z).ToEuler(), 0.05f);

    [Fact]
    public void Looking_somewhere_keeps_the_head_up()
    {
        var rotation = Rotation.Look(new Vector3(3, 1, -2));
        Near.Equal(Vector3.Normalize(new Vector3(3, 1, -2)), rotation.Rotate(Vector3.UnitZ));
        Assert.Equal(0, rotation.Rotate(Vector3.UnitX).Y, 1e-5f);
        Assert.True(rotation.Rotate(Vector3.UnitY).Y > 0);
    }

    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(0, -1, 0)]
    [InlineData(0, 0, 0)]
    public void Looking_along_the_up_vector_or_nowhere_still_gives_a_rotation(float x, float y, float z)
    {
        var rotation = Rotation.Look(new Vector3(x, y, z));
        Assert.Equal(1, rotation.Length(), 1e-4f);
        if (y != 0)
            Near.Equal(new Vector3(x, y, z), rotation.Rotate(Vector3.UnitZ));
    }

    [Fact]
    public void A_turn_towards_stops_at_its_limit()
    {
        var from = Quaternion.Identity;
        var to = Rotation.Euler(0, 90, 0);
        Assert.Equal(60, Rotation.Angle(Rotation.TurnTowards(from, to, 30), to), 0.01f);
        Assert.Equal(to, Rotation.TurnTowards(from, to, 100));
    }

    [Fact]
    public void The_shortest_turn_exists_for_opposite_directions_too()
    {
        foreach (var from in new[] { Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ })
            Near.Equal(-from, Rotation.FromTo(from, -from).Rotate(from));
    }
}
