using Silk.NET.OpenGL;

namespace Pallmere.Engine.Rendering;

/// <summary>The state of the GL context that drawing the world relies on. Skia changes it, so each view starts with a reset.</summary>
internal static class GlState
{
    private const uint TextureUnits = 16;

    public static void Reset()
    {
        var gl = Gpu.GL;
        // A sampler object would override the texture's own settings, including the comparison that shadows need.
        for (var unit = 0u; unit < TextureUnits; unit++)
            gl.BindSampler(unit, 0);
        gl.Disable(EnableCap.ScissorTest);
        gl.Disable(EnableCap.StencilTest);
        gl.StencilMask(0xff);
        gl.Enable(EnableCap.Multisample);
        gl.Enable(EnableCap.DepthTest);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.CullFace(TriangleFace.Back);
        gl.FrontFace(FrontFaceDirection.CW);
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
        SetCulling(true);
        SetBlending(false);
        SetWriting(color: true, depth: true);
    }

    public static void SetCulling(bool on) => Set(EnableCap.CullFace, on);

    public static void SetBlending(bool on) => Set(EnableCap.Blend, on);

    public static void SetWriting(bool color, bool depth)
    {
        Gpu.GL.ColorMask(color, color, color, color);
        Gpu.GL.DepthMask(depth);
    }

    /// <summary>
    /// Makes the surface write its mask to the stencil buffer, or restricts it to where other surfaces have written theirs.
    /// </summary>
    public static void SetStencil(Material material)
    {
        var mask = material.Values.GetInt(Material.StencilMaskProperty);
        var read = material.Values.GetInt(Material.StencilReadProperty);
        Set(EnableCap.StencilTest, (mask | read) != 0);
        Set(EnableCap.DepthTest, read == 0);
        Gpu.GL.StencilMask(read == 0 ? 0xff : (uint)read);
        if (read != 0)
        {
            Gpu.GL.StencilFunc(StencilFunction.Equal, read, (uint)read);
            Gpu.GL.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Zero);
        }

        if (mask == 0)
            return;
        Gpu.GL.StencilFunc(StencilFunction.Always, mask, 0xff);
        Gpu.GL.StencilOp(StencilOp.Keep, Operation(material.Values.GetInt(Material.StencilZFailProperty)), StencilOp.Replace);
    }

    /// <summary>Restricts drawing to places where no surface has written any bit of the mask.</summary>
    public static void DrawOutside(int mask)
    {
        Gpu.GL.Enable(EnableCap.StencilTest);
        Gpu.GL.StencilFunc(StencilFunction.Notequal, mask, (uint)mask);
        Gpu.GL.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Keep);
    }

    private static StencilOp Operation(int number) => number switch
    {
        1 => StencilOp.Zero,
        2 => StencilOp.Replace,
        3 => StencilOp.Incr,
        4 => StencilOp.Decr,
        5 => StencilOp.Invert,
        6 => StencilOp.IncrWrap,
        7 => StencilOp.DecrWrap,
        _ => StencilOp.Keep,
    };

    private static void Set(EnableCap what, bool on)
    {
        if (on)
            Gpu.GL.Enable(what);
        else
            Gpu.GL.Disable(what);
    }
}
