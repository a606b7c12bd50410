namespace Morvane.Engine.Desktop.Painting;

// The OpenGL constants that are used, named after the official ones, and helpers for single objects.
static unsafe partial class Gl
{
    public const uint
        Zero = 0, One = 1, SrcColor = 0x0300, SrcAlpha = 0x0302, OneMinusSrcAlpha = 0x0303, OneMinusDstColor = 0x0307,
        Front = 0x0404, Back = 0x0405, LEqual = 0x0203, Greater = 0x0204,
        Triangles = 0x0004, TriangleStrip = 0x0005,
        CullFaces = 0x0B44, DepthTest = 0x0B71, Blend = 0x0BE2, ScissorTest = 0x0C11, PolygonOffsetFill = 0x8037,
        DepthBit = 0x0100, ColorBit = 0x4000,
        UnsignedByte = 0x1401, UnsignedShort = 0x1403, UnsignedInt = 0x1405, Float = 0x1406,
        Renderer = 0x1F01,
        Texture2D = 0x0DE1, Texture0 = 0x84C0, Rgba = 0x1908, Rgba8 = 0x8058,
        CompressedRgb = 0x83F0, CompressedRgba = 0x83F3, DepthComponent = 0x1902, DepthComponent24 = 0x81A6,
        MagFilter = 0x2800, MinFilter = 0x2801, WrapS = 0x2802, WrapT = 0x2803, MaxLevel = 0x813D, SwizzleR = 0x8E42, SwizzleA = 0x8E45,
        CompareMode = 0x884C, CompareFunc = 0x884D,
        UnpackAlignment = 0x0CF5,
        Framebuffer = 0x8D40, ReadFramebuffer = 0x8CA8, DrawFramebuffer = 0x8CA9, Renderbuffer = 0x8D41,
        ColorAttachment0 = 0x8CE0, DepthAttachment = 0x8D00, FramebufferComplete = 0x8CD5,
        ArrayBuffer = 0x8892, ElementArrayBuffer = 0x8893, StreamDraw = 0x88E0, StaticDraw = 0x88E4,
        FragmentShader = 0x8B30, VertexShader = 0x8B31, CompileStatus = 0x8B81, LinkStatus = 0x8B82;

    public const int
        Nearest = 0x2600, Linear = 0x2601, LinearMipmapNearest = 0x2701, LinearMipmapLinear = 0x2703, ClampToEdge = 0x812F, Repeat = 0x2901,
        CompareRefToTexture = 0x884E, Alpha = 0x1906, SwizzleOne = 1;

    /// <summary>Whether a graphics card draws, and not a software renderer.</summary>
    public static bool HasGpu
    {
        get
        {
            if (IsEmpty)
                return true;                        // there is no software renderer either
            string renderer = System.Runtime.InteropServices.Marshal.PtrToStringUTF8((nint)GetString(Renderer)) ?? "";
            return !renderer.Contains("llvmpipe") && !renderer.Contains("softpipe") && !renderer.Contains("SwiftShader")
                && !renderer.Contains("GDI Generic") && !renderer.Contains("Microsoft Basic");
        }
    }

    /// <summary>
    /// Whether to use compressed textures. Nearly all graphics cards support them, but a software renderer
    /// would have to decompress them for each pixel.
    /// </summary>
    public static bool SupportsCompressedTextures
    {
        get
        {
            if (IsEmpty || !HasGpu)
                return false;
            while (GetError() != 0)
            {
                // Clears earlier errors, so that only the test below counts.
            }
            uint probe = GenTexture();
            BindForUpload(probe);
            ulong block = 0;
            CompressedTexImage2D(Texture2D, 0, CompressedRgb, 4, 4, 0, sizeof(ulong), &block);
            DeleteTexture(probe);
            return GetError() == 0;
        }
    }

    public static uint GenTexture() => Generate(GenTextures);

    public static uint GenBuffer() => Generate(GenBuffers);

    public static uint GenVertexArray() => Generate(GenVertexArrays);

    public static uint GenFramebuffer() => Generate(GenFramebuffers);

    public static uint GenRenderbuffer() => Generate(GenRenderbuffers);

    static uint Generate(delegate* unmanaged<int, uint*, void> function)
    {
        uint id = 1;                              // remains if the functions are empty
        function(1, &id);
        return id;
    }

    public static void DeleteTexture(uint texture) => DeleteTextures(1, &texture);

    public static void DeleteBuffer(uint buffer) => DeleteBuffers(1, &buffer);

    public static void DeleteVertexArray(uint array) => DeleteVertexArrays(1, &array);

    public static void DeleteFramebuffer(uint frame) => DeleteFramebuffers(1, &frame);

    public static void DeleteRenderbuffer(uint buffer) => DeleteRenderbuffers(1, &buffer);

    /// <summary>The last texture unit that every card has. No shader uses it.</summary>
    const int UploadSlot = 15;

    public static void Bind(int slot, uint texture)
    {
        ActiveTexture(Texture0 + (uint)slot);
        BindTexture(Texture2D, texture);
    }

    /// <summary>Binds a texture to upload its pixels. Does not replace the textures that are bound for drawing.</summary>
    public static void BindForUpload(uint texture) => Bind(UploadSlot, texture);

    /// <summary>Restores the state that raylib's own drawing needs.</summary>
    public static void RestoreLibraryState()
    {
        BindVertexArray(0);
        UseProgram(0);
        BindBuffer(ArrayBuffer, 0);
        ActiveTexture(Texture0);
        Disable(DepthTest);
        DepthMask(1);
        Enable(CullFaces);
        CullFace(Back);
        Enable(Blend);
        BlendFunc(SrcAlpha, OneMinusSrcAlpha);
    }
}
