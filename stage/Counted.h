#pragma once

#include <cstddef>
#include <functional>
#include <new>
#include <utility>

namespace stage {

// The base of everything on the stage that several owners may hold: it lives until the last of
// them lets go. Only the game's thread touches counted objects.
class Counted {
public:
    Counted(const Counted&) = delete;
    Counted& operator=(const Counted&) = delete;

    void retain() const { ++holders; }
    void release() const
    {
        if (--holders == 0) {
            holders = beingDestroyed; // whoever holds it during its own destruction does no harm
            const_cast<Counted*>(this)->lastHolderLeft();
            delete this;
        }
    }
    int holderCount() const { return holders; }

protected:
    Counted() = default;
    virtual ~Counted() = default;
    // Just before the destruction, while the object is still whole.
    virtual void lastHolderLeft() {}

private:
    static constexpr int beingDestroyed = 1 << 30;
    mutable int holders = 0;
};

// A pointer that holds its object. A plain pointer only looks at it.
template<class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* object): object(object)
    {
        if (object)
            object->retain();
    }
    Ref(const Ref& other): Ref(other.object) {}
    Ref(Ref&& other) noexcept: object(std::exchange(other.object, nullptr)) {}
    template<class Derived>
    Ref(const Ref<Derived>& other): Ref(other.get())
    {
    }
    ~Ref()
    {
        if (object)
            object->release();
    }

    // The new object is held before the old one goes: letting go may run any code.
    Ref& operator=(Ref other) noexcept
    {
        std::swap(object, other.object);
        return *this;
    }

    T* get() const { return object; }
    T* operator->() const { return object; }
    T& operator*() const { return *object; }
    explicit operator bool() const { return object != nullptr; }
    bool operator==(const Ref& other) const { return object == other.object; }
    bool operator==(const T* other) const { return object == other; }

private:
    T* object = nullptr;
};

// Keeps an object alive until the end of the current frame, so that a maker can hand it out as a
// plain pointer and the taker has time to hold it.
void holdForThisFrame(const Counted* object);

// The stage calls it last in every frame.
void releaseFrameObjects();

// Makes an object, runs the `init` that fits the arguments and hands it out, held for this frame.
// Null when there is no memory or `init` answers false.
template<class T, class... Arguments>
T* create(Arguments&&... arguments)
{
    const Ref<T> object(new (std::nothrow) T);
    if (!object || !object->init(std::forward<Arguments>(arguments)...))
        return nullptr;
    holdForThisFrame(object.get());
    return object.get();
}

}

template<class T>
struct std::hash<stage::Ref<T>> {
    std::size_t operator()(const stage::Ref<T>& ref) const { return std::hash<T*>()(ref.get()); }
};
