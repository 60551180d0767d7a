/*
 * Checks that a trigger reports a visitor once on entering and once on leaving, whichever way she
 * leaves. Doorbell sits on the same object as the trigger and writes down each call. Step moves
 * the farmer and passes a frame, in which contacts are found.
 */
using Pallmere.Engine.Tests.Scenes;

namespace Pallmere.Engine.Tests.Colliders;

public class ContactTests : Stage
{
    private readonly Doorbell _bell = new SceneObject().Add<Doorbell>();

    [Theory]
    [InlineData("walks on")]
    [InlineData("is switched off")]
    [InlineData("is destroyed")]
    public void A_trigger_tells_once_who_comes_and_once_that_she_is_gone(string how)
    {
        // The box reaches from -1 to 1 and the capsule has radius 0.5, so they meet from x = -1.5
        // on: -1.6 is still outside, -1.4 inside.
        _bell.SceneObject.Add(new BoxCollider { Size = new(2), IsTrigger = true });
        // The rock lies inside the trigger, but does not set EntersTriggers, so it must not be
        // heard.
        new SceneObject("Rock").Add<BoxCollider>();
        var farmer = new SceneObject("Farmer");
        farmer.Add(new CapsuleCollider { Center = Vector3.UnitY, EntersTriggers = true });
        Array.ForEach([-3, -1.6f], Step);
        Assert.Empty(_bell.Heard);
        Array.ForEach([-1.4f, 0], Step);

        farmer.ActiveSelf = how != "is switched off";
        if (how == "is destroyed")
            farmer.DestroyNow();
        // When switched off or destroyed she stays at 0, so that no movement explains her leaving.
        // The second step would reveal a repeated report.
        Array.ForEach<float>(how == "walks on" ? [2f, 3] : [0f, 0], Step);

        Assert.Equal(["Farmer came", "Farmer went"], _bell.Heard);

        void Step(float x)
        {
            farmer.Transform.Position = new Vector3(x, 0, 0);
            PassFrame();
        }
    }

    private sealed class Doorbell : Component, ITriggerListener
    {
        public List<string> Heard { get; } = [];

        public void OnTriggerEnter(Collider visitor) => Heard.Add(visitor.SceneObject.Name + " came");

        public void OnTriggerExit(Collider visitor) => Heard.Add(visitor.SceneObject.Name + " went");
    }
}
