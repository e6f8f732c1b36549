#pragma once

#include <cassert>

// The one-of-a-kind objects of the game. Each is made on first use (constructor, then `init`) and
// lives until the process ends.

class BaseAbstractSingleton {
public:
    BaseAbstractSingleton() = default;
    BaseAbstractSingleton(const BaseAbstractSingleton&) = delete;
    BaseAbstractSingleton& operator=(const BaseAbstractSingleton&) = delete;
    virtual ~BaseAbstractSingleton() = default;
    // Runs once, before anyone else can reach the object.
    virtual void init() {}
};

// A singleton whose concrete class the edition chooses: by `SingletonImpl`, whose own getter makes
// it, or by naming a maker before the first use.
template<class Instance, class Base = BaseAbstractSingleton>
class AbstractSingleton: public Base {
public:
    static Instance& getInstance()
    {
        if (!_Instance_) {
            assert(maker && "nobody has chosen the class of this singleton");
            keep(maker());
        }
        return *_Instance_;
    }
    static bool exists() { return _Instance_ != nullptr; }

    using Maker = Instance* (*)();
    static void setMaker(Maker chosen) { maker = chosen; }

    // Makes the object the instance; the singleton owns it from now on.
    static void keep(Instance* made)
    {
        made->init();
        _Instance_ = made;
    }

    // For tests, which begin anew.
    static void destroyInstance()
    {
        delete _Instance_;
        _Instance_ = nullptr;
    }

protected:
    inline static Instance* _Instance_ = nullptr;

private:
    inline static Maker maker = nullptr;
};

// A singleton of one class.
template<class Instance, class Base = BaseAbstractSingleton>
class Singleton: public AbstractSingleton<Instance, Base> {
public:
    static Instance& getInstance()
    {
        if (!AbstractSingleton<Instance, Base>::exists())
            AbstractSingleton<Instance, Base>::keep(new Instance);
        return *AbstractSingleton<Instance, Base>::_Instance_;
    }
};

// The edition's own class of an abstract singleton: its getter makes it the instance of the base.
template<class Concrete, class Base>
class SingletonImpl: public Base {
public:
    static Concrete& getInstance()
    {
        if (!Base::exists())
            Base::keep(new Concrete);
        return static_cast<Concrete&>(*Base::_Instance_);
    }

protected:
    using Base::Base;
};
